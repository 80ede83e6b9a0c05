import { defineModule } from '../typedStore'

export function buildPageMeta() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
