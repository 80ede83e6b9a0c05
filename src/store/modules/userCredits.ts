import { defineModule } from '../typedStore'

export function buildUserCredits() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
