type Action = 'join' | 'book' | 'view'

const actions = new Map<string, Action>([
  ['READY', 'join'],
  ['STARTED', 'join'],
  ['WAITING', 'book'],
  ['BOOKING IN PROGRESS', 'book'],
])

/** The one thing to do with an appointment in that status. */
export const actionFor = (status: string) => actions.get(status) ?? 'view'

const dotColors: [color: string, words: string[]][] = [
  ['grey-700', ['CANCELLED']],
  ['emerald', ['BOOKED', 'READY', 'STARTED']],
  ['honey-yellow', ['WAITING', 'BOOKING', 'NEW']],
]

/** Any word of the status decides. */
export const dotColorFor = (status: string) =>
  dotColors.find(([, words]) => status.split(' ').some((word) => words.includes(word)))?.[0]
