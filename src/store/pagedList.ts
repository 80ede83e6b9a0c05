import { createLatest } from '@/core/requests/latestReply'

/**
 * Joins the pages of a list that loads page by page. Pages are added in the order of their requests, whatever order the
 * replies arrive in. Replies for a list that was cleared or started again meanwhile are dropped.
 */
export function createPagedList() {
  const latest = createLatest()
  const newList = () => ({ isWanted: latest.ask(), loaded: Promise.resolve() })
  let list = newList()

  return {
    /** Waits for this page and all earlier requests, then calls `keep` with the page. `first` starts a new list. */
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
