import { defineModule } from '../typedStore'

export function buildUserInfo() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
