import { defineModule, fieldSetters } from '../typedStore'

export function buildNps() {
  const state = {
    /** A satisfaction survey was created since the app was loaded. */
    created: false,
    /** The survey has been looked for. */
    started: false,
  }
  return defineModule({ state, getters: {}, mutations: fieldSetters('update', state) }, {})
}
