/** What the address of a result holds. Whoever has it can read the result. */
export interface ResultToken {
  /** Under which the answers were saved. */
  userId: number | string
  /** Seconds spent on the questions. */
  totalTime: number
}

export const writeResultToken = ({ userId, totalTime }: ResultToken) =>
  btoa(JSON.stringify({ userId, totalTime }))

/** Nothing for an address that names no result. */
export function readResultToken(token: string): ResultToken | undefined {
  try {
    const { userId, totalTime } = JSON.parse(atob(token)) as Partial<ResultToken>
    return userId ? { userId, totalTime: Number(totalTime) || 0 } : undefined
  } catch {
    return undefined
  }
}
