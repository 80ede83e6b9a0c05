import { defineModule } from '../typedStore'

export function buildAutomatedMatching() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
