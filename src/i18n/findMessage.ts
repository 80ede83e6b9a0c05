import type { MessageResolver, PathValue } from 'vue-i18n'
import { fillAddresses } from './addresses'
import { localeOf } from './texts'

/**
 * vue-i18n calls each message function with this context. `normalize` joins the parts of the message to a text, or to
 * nodes for `<i18n-t>`.
 */
interface Context {
  normalize(parts: string[]): unknown
}

/** The characters of vue-i18n's message syntax: placeholders, plural forms, linked messages and escapes. */
const syntax = /[{}|@\\]/

/** Finds the text of a key. Most texts are plain, so they skip vue-i18n's compiler, which is slow on a phone. */
export const findMessage: MessageResolver = (tree, key) => {
  const found = key.split('.').reduce(memberOf, tree)
  if (typeof found !== 'string') return found as PathValue
  if (syntax.test(found)) return fillAddresses(found, localeOf.get(tree as object))
  return ({ normalize }: Context) => normalize([found])
}

const memberOf = (group: unknown, name: string): unknown =>
  typeof group === 'object' && group && Object.hasOwn(group, name) ? Reflect.get(group, name) : null
