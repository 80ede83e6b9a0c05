export interface SignupRequest {
  password: string
  username: string
  refCode: string | null
  usefulInfo: true
  /** Language code in upper case, such as "EN". */
  langCode: string
  /** Minutes from local time to UTC, such as -120 for UTC+2. */
  timezoneOffset: number
  /** Time zone, such as "Europe/Bucharest". */
  tzString: string | null
  /** Where the visitor came from, such as the URL of another website. */
  referrer: string | null
  specialist: boolean
  utmSource: string | null
  utmMedium: string | null
  utmCampaign: string | null
  reCaptchaResp: string
}
