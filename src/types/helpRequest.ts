/** A client's request for help, as specialists see it. */
export interface HelpRequest {
  proSearchID: string | number
  clientName?: string
  message?: string
}
