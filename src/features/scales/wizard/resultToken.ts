/** The data in the URL of a result page. Anybody who has the URL can read the result. */
export interface ResultToken {
  /** The respondent's id, under which the answers were saved. */
  userId: number | string
  /** Seconds spent on the questions. */
  totalTime: number
}

export const writeResultToken = ({ userId, totalTime }: ResultToken) =>
  btoa(JSON.stringify({ userId, totalTime }))

/** Returns undefined if the token in the URL is invalid. */
export function readResultToken(token: string): ResultToken | undefined {
  try {
    const { userId, totalTime } = JSON.parse(atob(token)) as Partial<ResultToken>
    return userId ? { userId, totalTime: Number(totalTime) || 0 } : undefined
  } catch {
    return undefined
  }
}
