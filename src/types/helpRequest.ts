/** A client's request for help, as specialists see it. */
export interface HelpRequest {
  proSearchID: string | number
  clientName?: string
  message?: string
}

/** What a client asks for. */
export interface ProactiveSearchQuery {
  /** A language's code in upper case. */
  languageID: string | null
  domainID: number | null
  specialityIDs: number[] | null
  message: string | null
}

/** A request that is still being written; at step "6", a visitor's that waits for the login. */
export interface ProactiveSearchProgress {
  timestamp: number | null
  progressQs: ProactiveSearchQuery
  /** Sent as a number, and given back as a text. */
  pageQs: number | string
  domainAreaCodeQs: string | null
}

/** How far a running request has come; its levels are 0 to 2. */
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
