/**
 * Finds an entry that is in the list `now`, but wasn't in the older list `held`. Example: a save got no reply. Before
 * the app saves again, it checks whether the entry was added after all.
 */
export const findAdded = <Entry extends { id?: number }>(
  now: Entry[],
  held: Entry[],
  isIt: (entry: Entry) => boolean,
) => now.find((entry) => isIt(entry) && held.every(({ id }) => id !== entry.id))
