import type { MessageResolver, PathValue } from 'vue-i18n'
import { fillAddresses } from './addresses'
import { localeOf } from './texts'

/** What a compiled message is called with: it makes a text of the parts, or nodes for `<i18n-t>`. */
interface Context {
  normalize(parts: string[]): unknown
}

/** Placeholders, plural forms, links and escapes. */
const syntax = /[{}|@\\]/

/** Looks a key up in a language's texts. Most hold no syntax, and skip the compiler, which is slow on a phone. */
export const findMessage: MessageResolver = (tree, key) => {
  const found = key.split('.').reduce(memberOf, tree)
  if (typeof found !== 'string') return found as PathValue
  if (syntax.test(found)) return fillAddresses(found, localeOf.get(tree as object))
  return ({ normalize }: Context) => normalize([found])
}

const memberOf = (group: unknown, name: string): unknown =>
  typeof group === 'object' && group && Object.hasOwn(group, name) ? Reflect.get(group, name) : null
