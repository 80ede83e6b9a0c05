import { defineModule } from '../typedStore'

export function buildPemixProducts() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
