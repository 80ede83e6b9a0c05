import { inject, provide, type InjectionKey } from 'vue'

/** Rows, columns and blocks carry their number in a class, by which a page's own rules and the tag manager find them. */
type Counter = InjectionKey<() => number>

export const rows: Counter = Symbol('rows')
export const columns: Counter = Symbol('columns')
export const blocks: Counter = Symbol('blocks')

/** Numbers what is drawn inside, from 1, in the order in which it stands in the templates. */
export function countInside(counter: Counter): void {
  let last = 0
  provide(counter, () => ++last)
}

export const nextNumber = (counter: Counter): number => inject(counter, () => 1)()
