import { defineModule } from '../typedStore'

export function buildSocialLogin() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
