import { defineModule } from '../typedStore'

export function buildCatalogs() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
