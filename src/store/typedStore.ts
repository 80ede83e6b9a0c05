import type { App } from 'vue'
import { createLatest } from '@/core/requests/latestReply'
import { withReplyDropping, withFillHelpers } from './replies'

/**
 * The types of the store. Each module has a builder, a function that returns `defineModule({...})`. From the builders,
 * TypeScript derives all names and payloads. So `store.dispatch('userInfo/getIsLoggedIn', true)` is a
 * `Promise<boolean>`, and a misspelt name or a wrong payload doesn't compile.
 */

type Handlers = Record<string, (stateOrContext: never, payload: never) => unknown>

/** What callers of a mutation or an action pass: its parameters after the state or the context. */
type Payload<F> = F extends (stateOrContext: never, ...payload: infer P) => unknown ? P : never
type Result<F> = F extends (...args: never[]) => infer R ? R : never

/** The context of an action. It only reaches the action's own module; for others there is `getStore()`. */
export interface ActionContext<S, M> {
  state: S
  commit<N extends keyof M & string>(name: N, ...payload: Payload<M[N]>): void
  /** Waits for the reply to a request, commits it, and resolves with it. */
  fill: Fill<M>
  /**
   * Like `fill`, but doesn't commit the reply if meanwhile a newer request for the same mutation has started, or the
   * mutation has been committed.
   */
  fillLatest: Fill<M>
  /** Returns `held`, a value that the store already has. Late replies to earlier requests for it are ignored. */
  answerFromStore<Held>(name: keyof M & string, held: Held): Held
}

interface Fill<M> {
  <N extends keyof M & string>(name: N, request: Promise<Payload<M[N]>[0]>): Promise<Payload<M[N]>[0]>
  <N extends keyof M & string, Reply>(
    name: N,
    request: Promise<Reply>,
    /** Turns the reply into the value to commit. */
    valueOf: (reply: Reply) => Payload<M[N]>[0],
  ): Promise<Reply>
}

/** Defines a store module. The actions are a parameter of their own, so that TypeScript can check what they commit. */
export function defineModule<
  S extends object,
  G extends Record<string, (state: S) => unknown>,
  M extends Record<string, (state: S, payload: never) => void>,
  A extends Record<string, (context: ActionContext<S, M>, payload: never) => unknown>,
>(held: { state: S; getters: G; mutations: M }, actions: A, latest = createLatest()) {
  return {
    namespaced: true as const,
    ...held,
    mutations: withReplyDropping(held.mutations, latest),
    actions: withFillHelpers(actions, latest) as Dispatchable<A>,
  }
}

/** Vuex's types accept actions whose context is `unknown`. They wouldn't accept our `ActionContext`. */
type Dispatchable<A> = { [N in keyof A]: (context: unknown, ...payload: Payload<A[N]>) => Result<A[N]> }

/** Makes a getter for each field of the state, with the same name. */
export function fieldGetters<S extends object>(state: S) {
  const getters = Object.keys(state).map((field) => [field, (current: S) => current[field as keyof S]])
  return Object.fromEntries(getters) as { [F in keyof S]: (state: S) => S[F] }
}

type Setter<S, F extends keyof S> = (state: S, value: S[F]) => void
type Setters<S, Verb extends string, Renamed extends Record<string, keyof S>> = {
  [F in Exclude<keyof S & string, Renamed[keyof Renamed]> as `${Verb}${Capitalize<F>}`]: Setter<S, F>
} & { [Name in keyof Renamed]: Setter<S, Renamed[Name]> }

/**
 * Makes a mutation for each field of the state. For example, `setTitle` or `updateTitle` changes the field `title`.
 * `renamed` lists the mutations that have other names, with their fields.
 */
export function fieldSetters<
  Verb extends 'update' | 'set',
  S extends object,
  const Renamed extends Record<string, keyof S & string> = Record<never, never>,
>(verb: Verb, state: S, renamed?: Renamed) {
  const nameOf = Object.fromEntries(Object.entries(renamed ?? {}).map(([name, field]) => [field, name]))
  const setters = Object.keys(state).map((field) => [
    nameOf[field] ?? `${verb}${field.charAt(0).toUpperCase()}${field.slice(1)}`,
    (current: S, value: S[keyof S]) => {
      current[field as keyof S] = value
    },
  ])
  return Object.fromEntries(setters) as Setters<S, Verb, Renamed>
}

type Kind = 'getters' | 'mutations' | 'actions'
export interface StoreModule extends Record<Kind, Handlers> {
  namespaced: true
  state: object
}

/** All names of one kind, such as "userInfo/isLoggedIn" for the getters. */
type Names<M, K extends Kind> = {
  [N in keyof M & string]: M[N] extends { [P in K]: infer Members } ? `${N}/${keyof Members & string}` : never
}[keyof M & string]

type Member<M, K extends Kind, Name> = Name extends `${infer N extends keyof M & string}/${infer F}`
  ? M[N] extends { [P in K]: { [Q in F]: infer Handler } }
    ? Handler
    : never
  : never

export interface TypedStore<M> {
  readonly state: { [N in keyof M]: M[N] extends { state: infer S } ? S : never }
  readonly getters: { readonly [Name in Names<M, 'getters'>]: Result<Member<M, 'getters', Name>> }
  commit<N extends Names<M, 'mutations'>>(name: N, ...payload: Payload<Member<M, 'mutations', N>>): void
  dispatch<N extends Names<M, 'actions'>>(
    name: N,
    ...payload: Payload<Member<M, 'actions', N>>
  ): Promise<Awaited<Result<Member<M, 'actions', N>>>>
  /** Calls the handler after each mutation. Returns the function that stops this. */
  subscribe(handler: (mutation: { type: string }) => void): () => void
  install(app: App): void
}
