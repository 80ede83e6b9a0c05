import { createLatest } from '@/core/requests/latestReply'

/**
 * Joins the pages of a list. The pages come in the order in which they were asked for, and those of a list that was
 * started over or cleared meanwhile are dropped.
 */
export function createPagedList() {
  const latest = createLatest()
  const newList = () => ({ isWanted: latest.ask(), loaded: Promise.resolve() })
  let list = newList()

  return {
    /** Hands a page on when its turn comes; `first` starts a new list. */
    async add<Page>(request: Promise<Page>, keep: (page: Page) => void, first: boolean): Promise<Page> {
      if (first || !list.isWanted()) list = newList()
      const { isWanted, loaded } = list
      const adding = request.then(async (page) => {
        await loaded
        if (isWanted()) keep(page)
        return page
      })
      const settled = () => {}
      list.loaded = adding.then(settled, settled)
      return adding
    },

    clear: () => latest.forget(),
  }
}
