import { defineModule } from '../typedStore'

export function buildProactiveSearch() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
