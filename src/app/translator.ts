/*
 * Creates the page's translator and shares its global part through `setI18n`, where code outside
 * components finds it.
 */
import { setI18n } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'

export type AppI18n = ReturnType<typeof createAppI18n>['i18n']

/** The page's one translator. */
export function createTranslator(): AppI18n {
  const { i18n } = createAppI18n()
  setI18n(i18n.global)
  return i18n
}
