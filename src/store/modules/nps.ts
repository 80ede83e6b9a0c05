import { defineModule } from '../typedStore'

export function buildNps() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
