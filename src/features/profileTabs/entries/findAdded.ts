/**
 * A save without a reply may have added its entry all the same. Before the next try the list is asked for again, and
 * this finds there what wasn't held: the entry must not be there twice.
 */
export const findAdded = <Entry extends { id?: number }>(
  now: Entry[],
  held: Entry[],
  isIt: (entry: Entry) => boolean,
) => now.find((entry) => isIt(entry) && held.every(({ id }) => id !== entry.id))
