import { defineModule } from '../typedStore'

export function buildTermsAndConditions() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
