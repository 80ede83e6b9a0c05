/** The content of a campaign's landing page. All texts are translated, except for the two keys. */
export interface CampaignIntroModel {
  header: { title: string; description: string[]; infoSteps: string[]; action: string; image: string }
  infoBox: CampaignFact[]
  mainCta: { title: HighlightedKey; titleSubstring: string; description: string[] }
  about: {
    title: HighlightedKey
    titleSubstring: string
    description: string
    image: string
    /** The page's layout needs exactly four. */
    boxes: { title: string; description: string }[]
  }
  ctaBanner: { title: string; description: string; action: string; image: string }
}

export interface CampaignFact {
  icon: string
  description: string
}

/** The translation key of a text in which "{0}" stands for the highlighted words. */
type HighlightedKey = string
