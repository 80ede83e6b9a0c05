/**
 * The texts and pictures of a campaign's landing page. All texts are translated already, except those of type
 * `HighlightedKey`.
 */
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

/** The translation key of a title. The title contains "{0}", which is replaced by the highlighted words. */
type HighlightedKey = string
