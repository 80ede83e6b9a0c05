/**
 * Finds the entry that an earlier save has added, although its reply was lost, so that it isn't added twice. `held` is
 * the list before that save, and `now` the list that was loaded since.
 */
export const findAdded = <Entry extends { id?: number }>(
  now: Entry[],
  held: Entry[],
  isIt: (entry: Entry) => boolean,
) => now.find((entry) => isIt(entry) && held.every(({ id }) => id !== entry.id))
