import { defineModule } from '../typedStore'

export function buildSymptomMatching() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
