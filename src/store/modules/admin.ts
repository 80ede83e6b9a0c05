import { defineModule } from '../typedStore'

export function buildAdmin() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
