import { defineModule } from '../typedStore'

export function buildSettings() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
