import { defineModule } from '../typedStore'

export function buildProfile() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
