import type { createLatest } from '@/core/requests/latestReply'

type Latest = ReturnType<typeof createLatest>
type Handler = (stateOrContext: never, payload: never) => unknown
type Handlers = Record<string, Handler>
type Context = { commit: (name: string, value: unknown) => void }

function wrapEach<H extends Handlers>(handlers: H, wrap: (handler: Handler, name: string) => Handler): H {
  const wrapped = Object.entries(handlers).map(([name, handler]) => [name, wrap(handler, name)])
  return Object.fromEntries(wrapped)
}

/** Makes sure that a late reply to an earlier request can't overwrite the value that a mutation has just set. */
export const withReplyDropping = <Mutations extends Handlers>(mutations: Mutations, latest: Latest) =>
  wrapEach(mutations, (mutate, name) => (state, payload) => {
    latest.forget(name)
    mutate(state, payload)
  })

/** Adds `fill`, `fillLatest` and `answerFromStore` to the context of each action; see `ActionContext`. */
export const withFillHelpers = <Actions extends Handlers>(actions: Actions, latest: Latest) =>
  wrapEach(actions, (act) => (context: Context, payload) => {
    const fill = async <Reply>(
      name: string,
      request: Promise<Reply>,
      valueOf: (reply: Reply) => unknown = (reply) => reply,
      isWanted = () => true,
    ) => {
      const reply = await request
      if (isWanted()) context.commit(name, valueOf(reply))
      return reply
    }
    const fillLatest: typeof fill = (name, request, valueOf) => fill(name, request, valueOf, latest.ask(name))
    const answerFromStore = <Held>(name: string, held: Held) => {
      latest.forget(name)
      return held
    }

    try {
      return act({ ...context, fill, fillLatest, answerFromStore } as never, payload)
    } catch (error) {
      // An action may throw before it sends a request. Callers then get a rejected promise, as for a failed request.
      return Promise.reject(error)
    }
  })
