import { defineModule } from '../typedStore'

export function buildHelpStoreSearch() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
