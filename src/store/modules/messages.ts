import { defineModule } from '../typedStore'

export function buildMessages() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
