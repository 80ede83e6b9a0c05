import { defineModule } from '../typedStore'

export function buildSpecialistProfile() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
