/** What the button under the description says: how much is missing, or what comes next. */
export function sendLabel(
  length: number,
  missing: number,
  isLoggedIn: boolean,
): [key: string, count?: number] {
  if (!length) return ['customer.proactiveSearch.messageLength', missing]
  if (missing > 0) return ['customer.proactiveSearch.msgLengthToGo', missing]
  return [isLoggedIn ? 'customer.matching.messageGetMatch' : 'customer.matching.messageContinueButton']
}
