import type { SelectOption } from '@/types/catalogOption'

const editingKeys = new Set([
  ...['Delete', 'Backspace', 'Tab', 'Escape', 'Enter'],
  ...['End', 'Home', 'ArrowLeft', 'ArrowUp', 'ArrowRight'],
])

/**
 * A `keydown` handler for numeric inputs. It allows digits, editing keys, Ctrl+A, Ctrl+C and Ctrl+X, and cancels all
 * others. With `decimal`, it also allows a point.
 */
export function allowNumericKeys(event: KeyboardEvent, decimal = false): void {
  const isDigit = /^\d$/.test(event.key)
  const isShortcut = event.ctrlKey && ['a', 'c', 'x'].includes(event.key.toLowerCase())
  const isPoint = event.key === '.' || event.code === 'NumpadDecimal'
  if (!isDigit && !isShortcut && !(decimal && isPoint) && !editingKeys.has(event.key)) event.preventDefault()
}

/**
 * Turns a list into the options of a select. The list contains plain values or records. For records, `fields` tells
 * which fields are copied to which names, such as {code: 'value', name: 'label'}.
 */
export function toSelectOptions<Value>(list: Value[] | undefined): SelectOption<Value>[]
export function toSelectOptions<Item extends object>(
  list: Item[] | undefined,
  fields: Partial<Record<keyof Item & string, string>>,
): (Item & SelectOption<unknown>)[]
export function toSelectOptions(list: unknown[] | undefined, fields?: object): unknown[] {
  if (!list) {
    console.log('No list provided')
    return []
  }
  if (!fields) return list.map((item) => ({ label: item, value: item }))
  return (list as Record<string, unknown>[]).map((item) => {
    for (const [source, target] of Object.entries(fields)) item[target] = item[source]
    return item
  })
}

/** Scrolls to an element. The delay lets an open menu close first. */
export function scrollToElement(id: string, delay = 200): void {
  setTimeout(() => {
    const element = document.getElementById(id)
    if (element)
      window.scrollTo({ top: element.getBoundingClientRect().top + window.scrollY, behavior: 'smooth' })
  }, delay)
}
