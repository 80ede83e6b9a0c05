import { defineModule } from '../typedStore'

export function buildCorporateAdmin() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
