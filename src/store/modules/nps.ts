import { defineModule, fieldSetters } from '../typedStore'

export function buildNps() {
  const state = {
    /** Whether a satisfaction survey was created or postponed since the app was loaded. */
    created: false,
    /** Whether the app has already tried to show the newest satisfaction survey. */
    started: false,
  }
  return defineModule({ state, getters: {}, mutations: fieldSetters('update', state) }, {})
}
