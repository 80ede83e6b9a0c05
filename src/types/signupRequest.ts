/** A new account, as the back end takes it. */
export interface SignupRequest {
  password: string
  username: string
  refCode: string | null
  usefulInfo: true
  /** In upper case, such as "EN". */
  langCode: string
  /** Minutes from local time to UTC: -120 on UTC+2. */
  timezoneOffset: number
  /** Such as "Europe/Bucharest". */
  tzString: string | null
  /** Where the visitor came from. */
  referrer: string | null
  specialist: boolean
  utmSource: string | null
  utmMedium: string | null
  utmCampaign: string | null
  reCaptchaResp: string
}
