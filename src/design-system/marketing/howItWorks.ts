/** The button of a step, or of a tab below all its steps. */
export interface StepButtonDetails {
  label: string
  /** The link's address. Without `routeName`, a click leads there as well. */
  routesTo?: string
  routeName?: string
  /** Only used for a tab's button, not for a step's. */
  color?: string
}

export interface StepItem {
  title: string
  description: string
  /** The description is markup. */
  renderHtml?: boolean
  buttonDetails?: StepButtonDetails
}

/** One way to do something, explained in steps. */
export interface HowItWorksTab {
  label: string
  /** The tab's key. */
  name: string
  steps: StepItem[]
  stepButton?: { buttonDetails?: StepButtonDetails }
}
