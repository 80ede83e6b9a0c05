/** The button of a step, or of all steps of a tab. */
export interface StepButtonDetails {
  label: string
  /** The address of the link; where there is no route's name, also where it leads. */
  routesTo?: string
  routeName?: string
  /** Read only for a tab's own button. */
  color?: string
}

export interface StepItem {
  title: string
  description: string
  /** The description is markup. */
  renderHtml?: boolean
  buttonDetails?: StepButtonDetails
}

/** One way to something, told in steps. */
export interface HowItWorksTab {
  label: string
  /** The tab's key. */
  name: string
  steps: StepItem[]
  stepButton?: { buttonDetails?: StepButtonDetails }
}
