/*
 * Opens the option button's menu, presses or types in it as a user would, and compares the offered
 * options and the emitted values. The tests cover a list with checkboxes, with and without a
 * button that applies the choice, its search, and a plain list.
 */
import { DOMWrapper } from '@vue/test-utils'
import { describe, expect, it } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import OptionButton from './OptionButton.vue'

const options = ['Anxiété', 'Couple', 'Stress'].map((label) => ({ label, value: label }))

/**
 * Mounts the control and opens its menu. The returned helpers search the whole body, because the
 * menu isn't rendered inside the control's wrapper. `press` needs the exact text of an option or
 * button, and fails if there is none.
 */
async function open(props: Record<string, unknown>) {
  const control = await mountApp(OptionButton, { props: { options, label: 'Topics', ...props } })
  await control.find('button').trigger('click')
  const menu = new DOMWrapper(document.body)
  return {
    control,
    offered: () => menu.findAll('.q-checkbox, .q-item').map((option) => option.text()),
    press: (text: string) =>
      menu
        .findAll('.q-checkbox, .q-item, .q-menu button')
        .find((element) => element.text() === text)!
        .trigger('click'),
    type: (text: string) => menu.find('.q-menu input').setValue(text),
    reported: () => control.emitted('update:modelValue'),
  }
}

describe('option button', () => {
  it('emits the ticked values only after "Apply", the newest last', async () => {
    const { control, press, reported } = await open({
      modelValue: ['Stress'],
      checkboxes: true,
      actionButton: true,
    })
    await press('Couple')
    expect(reported()).toBeUndefined()
    await press('Apply')
    expect(reported()).toEqual([[['Stress', 'Couple']]])
    // The control doesn't keep the new choice itself, so the test passes it back as a parent
    // would. The last value gives the name, and the one before it is counted.
    await control.setProps({ modelValue: ['Stress', 'Couple'] })
    expect(control.find('button').text()).toBe('Couple + 1 more')
  })

  it('allows only one tick without `multiple`', async () => {
    const { press, reported } = await open({ modelValue: ['Stress'], checkboxes: true, multiple: false })
    await press('Couple')
    // Without the action button, the tick is emitted at once. It replaces "Stress", and the value
    // is still an array.
    expect(reported()).toEqual([[['Couple']]])
  })

  // Two letters don't filter yet: "an" offers all three options, although just one contains it.
  // Longer texts are compared without regard to case or accents.
  it.each([
    ['an', ['Anxiété', 'Couple', 'Stress']],
    ['anxiété', ['Anxiété']],
    ['XIETE', ['Anxiété']],
    ['none', []],
  ])('offers after typing "%s": %j', async (text, found) => {
    const { type, offered } = await open({
      modelValue: [],
      checkboxes: true,
      searchInput: { label: 'Search' },
    })
    await type(text)
    expect(offered()).toEqual(found)
  })

  it('emits the option that is picked from a list', async () => {
    const { press, reported } = await open({ modelValue: 'Couple', emitValue: true })
    await press('Stress')
    expect(reported()).toEqual([['Stress']])
  })
})
