/** A button below a single step, or below all steps of a tab. */
export interface StepButtonDetails {
  label: string
  /** The link's URL. If there is a `routeName`, a click opens that route instead. */
  routesTo?: string
  routeName?: string
  /** The colour of the button below all steps. The buttons of single steps ignore it. */
  color?: string
}

export interface StepItem {
  title: string
  description: string
  /** Renders the description as HTML instead of plain text. */
  renderHtml?: boolean
  buttonDetails?: StepButtonDetails
}

/** A tab with a list of steps, such as the steps to book a free meeting. */
export interface HowItWorksTab {
  label: string
  /** Identifies the tab. Users see the `label` instead. */
  name: string
  steps: StepItem[]
  stepButton?: { buttonDetails?: StepButtonDetails }
}
