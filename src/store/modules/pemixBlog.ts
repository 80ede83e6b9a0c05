import { defineModule } from '../typedStore'

export function buildPemixBlog() {
  return defineModule({ state: {}, getters: {}, mutations: {} }, {})
}
