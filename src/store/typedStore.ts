import type { App } from 'vue'
import { createLatest } from '@/core/requests/latestReply'
import { droppingReplies, fillingState } from './replies'

/**
 * The types of the store. A module is made by a plain builder that returns `defineModule({...})`;
 * from the builders alone the store knows every name and payload:
 * `store.dispatch('userInfo/getIsLoggedIn', true)` is a `Promise<boolean>`,
 * and a misspelt name or a wrong payload doesn't compile.
 */

type Handlers = Record<string, (stateOrContext: never, payload: never) => unknown>

/** What a caller passes: everything after the state or the context. */
type Payload<F> = F extends (stateOrContext: never, ...payload: infer P) => unknown ? P : never
type Result<F> = F extends (...args: never[]) => infer R ? R : never

/** What an action gets of its own module. It reaches other modules through `getStore()`. */
export interface ActionContext<S, M> {
  state: S
  commit<N extends keyof M & string>(name: N, ...payload: Payload<M[N]>): void
  /** Commits the reply, or the value made of it, and resolves with the reply. */
  fill: Fill<M>
  /**
   * The same for questions that change: commits only while the reply answers the last question for its mutation
   * and nobody has committed that mutation since.
   */
  fillLatest: Fill<M>
  /** Answers with what a mutation stored earlier; the reply to another question for it is no longer wanted. */
  answerHeld<Held>(name: keyof M & string, held: Held): Held
}

interface Fill<M> {
  <N extends keyof M & string>(name: N, request: Promise<Payload<M[N]>[0]>): Promise<Payload<M[N]>[0]>
  <N extends keyof M & string, Reply>(
    name: N,
    request: Promise<Reply>,
    valueOf: (reply: Reply) => Payload<M[N]>[0],
  ): Promise<Reply>
}

/** The actions stand apart, so that they know the mutations by name and payload. */
export function defineModule<
  S extends object,
  G extends Record<string, (state: S) => unknown>,
  M extends Record<string, (state: S, payload: never) => void>,
  A extends Record<string, (context: ActionContext<S, M>, payload: never) => unknown>,
>(held: { state: S; getters: G; mutations: M }, actions: A, latest = createLatest()) {
  return {
    namespaced: true as const,
    ...held,
    mutations: droppingReplies(held.mutations, latest),
    actions: fillingState(actions, latest) as Dispatchable<A>,
  }
}

/** The actions as the store calls them; the rest of their context is added on the way. */
type Dispatchable<A> = { [N in keyof A]: (context: unknown, ...payload: Payload<A[N]>) => Result<A[N]> }

/** One getter a field, with the field's name. */
export function fieldGetters<S extends object>(state: S) {
  const getters = Object.keys(state).map((field) => [field, (current: S) => current[field as keyof S]])
  return Object.fromEntries(getters) as { [F in keyof S]: (state: S) => S[F] }
}

type Setter<S, F extends keyof S> = (state: S, value: S[F]) => void
type Setters<S, Verb extends string, Renamed extends Record<string, keyof S>> = {
  [F in Exclude<keyof S & string, Renamed[keyof Renamed]> as `${Verb}${Capitalize<F>}`]: Setter<S, F>
} & { [Name in keyof Renamed]: Setter<S, Renamed[Name]> }

/**
 * One mutation a field, `update<Field>` or `set<Field>`, that stores what it is given.
 * `renamed` lists those that are named otherwise, each with its field.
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

/** Every "module/member" of one kind. */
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
  /** Calls back after each mutation. */
  subscribe(handler: (mutation: { type: string }) => void): () => void
  install(app: App): void
}
