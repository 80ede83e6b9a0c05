/** What a campaign's landing page shows. All texts are translated, but for the two keys. */
export interface CampaignIntroModel {
  header: { title: string; description: string[]; infoSteps: string[]; action: string; image: string }
  infoBox: CampaignFact[]
  mainCta: { title: HighlightedKey; titleSubstring: string; description: string[] }
  about: {
    title: HighlightedKey
    titleSubstring: string
    description: string
    image: string
    /** The page's layout needs exactly four boxes. */
    boxes: { title: string; description: string }[]
  }
  ctaBanner: { title: string; description: string; action: string; image: string }
}

export interface CampaignFact {
  icon: string
  description: string
}

/** The key of a text that has "{0}" where the highlighted words go. */
type HighlightedKey = string
