import type { RouteMeta } from 'vue-router'
import { getI18n } from '@/core/sharedInstances'

/** A page's title, translated whenever it is read, so that it follows a change of the language. */
export const titled = (key: string, meta?: RouteMeta): RouteMeta => ({
  ...meta,
  get pageTitle() {
    return getI18n().t(key)
  },
})
