import { inject, provide, type InjectionKey } from 'vue'

/** An injection key. The injected function numbers the components in a landing page. */
type Counter = InjectionKey<() => number>

/** Rows, columns and blocks have a CSS class with their number, such as `bee-col-1`, which the styles use. */
export const rows: Counter = Symbol('rows')
export const columns: Counter = Symbol('columns')
export const blocks: Counter = Symbol('blocks')

/** Starts a new count. Example: a row calls `countInside(columns)`, so that its columns get the numbers 1, 2 and 3. */
export function countInside(counter: Counter): void {
  let last = 0
  provide(counter, () => ++last)
}

export const nextNumber = (counter: Counter): number => inject(counter, () => 1)()
