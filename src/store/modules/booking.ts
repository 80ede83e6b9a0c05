import { defineModule } from '../typedStore'

export function buildBooking() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
