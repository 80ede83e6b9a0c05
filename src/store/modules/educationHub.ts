import { defineModule } from '../typedStore'

export function buildEducationHub() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
