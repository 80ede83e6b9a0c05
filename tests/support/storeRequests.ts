import { expect, it, vi } from 'vitest'
import { createStore, type AppStore } from '@/store'
import { setStore } from '@/core/sharedInstances'
import { answerRequests } from './replies'

/** What is dispatched, the request that it makes, and its body. */
export type StoreRequest = [dispatch: (store: AppStore) => Promise<unknown>, request: string, body?: unknown]

/** One test for each action: does it ask what it should? */
export function checkRequests(requests: StoreRequest[]): void {
  it.each(requests)('%s', async (dispatch, request, body) => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    const asked = answerRequests({ '*': [] })
    const store = createStore()
    setStore(store)
    // An empty list suits only some of them; here only the question counts.
    await dispatch(store).catch(() => {})
    expect(asked).toEqual([expect.objectContaining({ request, body })])
  })
}

/** A reply that arrives when the test says so. */
export function laterReply() {
  let arrive: (reply: unknown) => void = () => {}
  const reply = new Promise<unknown>((resolve) => (arrive = resolve))
  return { reply: () => reply, arrive }
}
