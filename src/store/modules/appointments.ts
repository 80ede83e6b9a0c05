import { defineModule } from '../typedStore'

export function buildAppointments() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
