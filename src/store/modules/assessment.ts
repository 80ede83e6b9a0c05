import { defineModule } from '../typedStore'

export function buildAssessment() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
