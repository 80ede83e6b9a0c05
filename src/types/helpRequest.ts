/** A client's request for help, as specialists see it. */
export interface HelpRequest {
  proSearchID: string | number
  clientName?: string
  message?: string
}

/** What a client fills in to ask specialists for help. */
export interface ProactiveSearchQuery {
  /** Language code in upper case, such as "EN". */
  languageID: string | null
  domainID: number | null
  specialityIDs: number[] | null
  message: string | null
}

/** A request for help that the user hasn't sent yet. The back end saves it, so that the user can continue later. */
export interface ProactiveSearchProgress {
  timestamp: number | null
  progressQs: ProactiveSearchQuery
  /**
   * Number of the form page on which the user stopped. The back end returns it as a string. With "6", the request is
   * complete, and is sent as soon as the visitor has logged in.
   */
  pageQs: number | string
  domainAreaCodeQs: string | null
}

/** Progress of a request for help that is running. The `level` rises from 0 to 2 as more specialists are asked. */
export interface ProactiveSearchStats {
  level: number
  reached: number
  responded: number
}

export interface ProactiveSearchInfo {
  levelOneHours: number
  levelTwoHours: number
  questionMinLength: number
  proactiveSearchInfo: (ProactiveSearchStats & { secondsLeft: number }) | null
}
