/*
 * Covers the number field in two layers: first the functions that read and step numbers, then the
 * mounted field. The field tests play the parent component and check when the typed text may stay
 * and when the number replaces it.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import NumberField from './NumberField.vue'
import { readNumber, stepped } from './numberText'

it.each([
  ['350,5', 350.5],
  ['350.5', 350.5],
  ['1.234,50', 1234.5],
  ['1,234.50', 1234.5],
  ['1 234', 1234],
  ['1\u202f234,5', 1234.5],
  ['1.234', 1234],
  ['1,234,567', 1234567],
  ['0,125', 0.125],
  ['12,', 12],
  [',5', 0.5],
  ['-3', -3],
  ['400 RON', 400],
  ['300,-', 300],
  ['1.200,- lei', 1200],
  ['12.5,', 12.5],
  ['', undefined],
  ['RON', undefined],
  ['5-7', undefined],
])('reads "%s" as %s', (typed, number) => {
  // "0,125" has a decimal comma although three digits follow it, because a whole number with
  // groups can't start with 0. "5-7" consists of permitted characters, but `Number` rejects it.
  expect(readNumber(typed)).toBe(number)
})

it.each([
  [50, 1, { min: 15, max: 150, step: 15 }, 60],
  [50, -1, { min: 15, max: 150, step: 15 }, 45],
  [150, 1, { min: 15, max: 150, step: 15 }, 150],
  [200, 1, { min: 15, max: 150, step: 15 }, 200],
  [0, 1, { min: 50, step: 25 }, 50],
  [0, -1, {}, 0],
] as const)('steps from %d by %d within %o to %d', (from, way, steps, next) => {
  // From 50, with steps of 15 counted from 15, the position is 2.33 steps. Up leads to step 3,
  // which is 60, and down to step 2, which is 45.
  expect(stepped(from, way, steps)).toBe(next)
})

it('keeps the typed text, unless the parent component changes the number', async () => {
  let kept: number | '' = 20
  const field = await mountApp(NumberField, {
    props: {
      modelValue: kept,
      'onUpdate:modelValue': (number: number | '') => {
        // An empty field stays '' here, since `Math.min` would turn it into 0.
        kept = number && Math.min(number, 50)
        void field.setProps({ modelValue: kept })
      },
    },
  })
  const input = field.get('input')
  // The order of the rows matters. At "800" the parent's number is already 50 from the row before,
  // so the prop doesn't change, but the text must still be replaced.
  for (const [typed, shown, number] of [
    ['12,', '12,', 12],
    ['12,50', '12,50', 12.5],
    ['', '', ''],
    ['80', '50', 50],
    ['800', '50', 50],
    ['7,0', '7,0', 7],
  ]) {
    await input.setValue(typed)
    await flushPromises()
    expect([input.element.value, kept]).toEqual([shown, number])
  }
  await input.trigger('keydown', { key: 'ArrowUp' })
  expect(input.element.value).toBe('8')
})

it('keeps the typed text while another tab is open, until the user leaves the field', async () => {
  vi.spyOn(document, 'hasFocus').mockReturnValue(false)
  const field = await mountApp(NumberField, { props: { modelValue: 20 } })
  const input = field.get('input')
  input.element.focus()
  await input.setValue('12,')
  // This event alone leaves `document.activeElement` on the input, unlike the real `blur()`
  // further down.
  await input.trigger('focusout')
  await new Promise((done) => setTimeout(done))
  expect([input.element.value, field.emitted('blur')]).toEqual(['12,', undefined])

  await input.trigger('focusin')
  input.element.blur()
  await vi.waitFor(() => expect(field.emitted('blur')).toHaveLength(1))
  expect(input.element.value).toBe('12')
})
