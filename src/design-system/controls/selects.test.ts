/*
 * Mounts the three selects and checks them by what is drawn in the document and by the
 * `update:modelValue` events they emit. Many tests type with `search`, which returns once the
 * filtered rows are drawn, and then send keys with `press` or click. Open lists and dialogs are
 * drawn outside the wrapper, so they are looked up in `document`, where a list left open by
 * another test would be counted too. `Platform` and `Screen` are shared by all tests, so a test
 * that changes them registers a reset with `onTestFinished`.
 */
import { describe, expect, it, onTestFinished, vi } from 'vitest'
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { Platform, QSelect, Screen } from 'quasar'
import { h, KeepAlive, reactive } from 'vue'
import { mountApp } from '../../../tests/support/mountApp'
import QPemixSelect from './QPemixSelect.vue'
import QPemixSelectLegacy from './QPemixSelectLegacy.vue'
import TypeaheadSelect from './TypeaheadSelect.vue'

const options = [
  { label: 'Onion', value: 1 },
  { label: 'Lion', value: 2 },
  { label: 'Apple', value: 3 },
]

/** Puts each text into a new element, as browsers do when they translate a page. */
function translate(parent: Node) {
  // `childNodes` is live, so the loop runs over a copy while the nodes are being replaced.
  for (const node of [...parent.childNodes]) {
    if (!(node instanceof Text)) translate(node)
    else if (node.data.trim())
      node.replaceWith(Object.assign(document.createElement('font'), { textContent: node.data }))
  }
}

describe('the select', () => {
  // A value without an option gives an empty text if there are options (9), but the value itself
  // if the list is empty (3 gives "3"). Several labels are joined with a comma in the order of the
  // model.
  it.each([
    [{ options, modelValue: 2 }, 'Lion'],
    [{ options, modelValue: 9 }, ''],
    [{ options, modelValue: [1, 3] }, 'Onion, Apple'],
    [{ options: [], modelValue: 3 }, '3'],
    [{ options: [], modelValue: [] }, ''],
    [{ options: [{ id: 7, name: 'Own' }], modelValue: 7, optionValue: 'id', optionLabel: 'name' }, 'Own'],
  ])('with %o, shows the text "%s" and gives it to screen readers', async (props, text) => {
    const wrapper = await mountApp(QPemixSelect, { props: { ...props, emitValue: true } })
    expect(wrapper.find('.q-field__native').text()).toBe(text)
    expect(wrapper.get<HTMLInputElement>('[role=combobox]').element.value).toBe(text)
  })

  it('gives screen readers the `displayValue` instead of the selected option’s label, if it is set', async () => {
    const wrapper = await mountApp(QPemixSelect, {
      props: { options, modelValue: 2, emitValue: true },
      attrs: { displayValue: 'Two' },
    })
    expect(wrapper.get<HTMLInputElement>('[role=combobox]').element.value).toBe('Two')
  })

  it('renders options with the given `optionLabel`, and passes on attributes, events and methods', async () => {
    const chosen: unknown[] = []
    const wrapper = await mountApp(QPemixSelect, {
      props: { options: [{ name: 'Own' }], modelValue: null, optionLabel: 'name' },
      attrs: {
        'menu-offset': [0, 12],
        'menu-anchor': 'top end',
        label: 'Kind',
        'onUpdate:modelValue': (value: unknown) => chosen.push(value),
      },
    })
    const select = wrapper.findComponent(QSelect)
    // The label and the offset reach Quasar as given, but the anchor doesn't: the component's own
    // `bottom start` wins over `top end`.
    expect(select.props()).toMatchObject({ label: 'Kind', menuOffset: [0, 12], menuAnchor: 'bottom start' })

    // The methods are taken off the instance and called alone, so they must work without `this`.
    const { showPopup, getOptionLabel } = wrapper.vm as unknown as QSelect
    expect(getOptionLabel({ name: 'Other' })).toBe('Other')
    showPopup()
    await flushPromises()
    const row = document.querySelector<HTMLElement>('.q-menu--pemix .q-item')!
    expect(row.textContent).toBe('Own')
    row.click()
    // Without `emitValue`, the whole option is emitted instead of its value.
    expect(chosen).toEqual([{ name: 'Own' }])
  })

  it('shows another choice and other options on a page that the browser has translated', async () => {
    const wrapper = await mountApp(QPemixSelect, { props: { options, modelValue: 1, emitValue: true } })
    ;(wrapper.vm as unknown as QSelect).showPopup()
    await flushPromises()
    // The text nodes that Vue has drawn are now out of the page. An update that only writes into
    // such a node would stay invisible, and the old "Onion" would remain on the screen.
    translate(document.body)
    await wrapper.setProps({ options: options.slice(1), modelValue: 3 })
    expect(wrapper.get('.q-field__native').text()).toBe('Apple')
    const rows = [...document.querySelectorAll('[role=option]')]
    expect(rows.map((row) => row.textContent)).toEqual(['Lion', 'Apple'])
  })
})

/** Opens the list, types a text, and waits until the list is filtered. */
async function search(wrapper: Awaited<ReturnType<typeof mountApp>>, text: string, all = options) {
  const input = wrapper.get('input')
  await input.trigger('focus')
  await input.setValue(text)
  // Repeats the expected filter: a part of the label, in any case, without outer spaces. The
  // number of rows shows when the select has caught up. For a text without matches, the wait would
  // end at once if no list is drawn yet, so such a test needs another sign.
  const matches = all.filter(({ label }) => label.toLowerCase().includes(text.trim().toLowerCase()))
  await vi.waitFor(() => expect(document.querySelectorAll('[role=option]')).toHaveLength(matches.length))
  await flushPromises()
  return input
}

const keyCodes = { Tab: 9, Enter: 13, Escape: 27, ArrowDown: 40 }
/**
 * Quasar tells keys apart by `keyCode`, so `key` alone isn't enough.
 */
const press = async (input: Pick<DOMWrapper<Element>, 'trigger'>, key: keyof typeof keyCodes) => {
  for (const event of ['keydown', 'keyup']) await input.trigger(event, { key, keyCode: keyCodes[key] })
  await flushPromises()
}

it.each([
  ['older select', QPemixSelectLegacy, ['', '']],
  ['select for long lists', TypeaheadSelect, ['Lion', 'Apple']],
])('the %s drops the typed text when the user leaves after a click in the list', async (_, select, texts) => {
  const wrapper = await mountApp(select, { props: { options, modelValue: 2 } })
  const input = await search(wrapper, 'ion')
  // The focus moves into the list first, so the user leaves from there and not from the input.
  document.querySelector<HTMLElement>('.q-menu')!.focus()
  document.body.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
  await vi.waitFor(() => expect(input.element.value).toBe(texts[0]))
  // After the typed text is dropped, the input must follow the model again. The select for long
  // lists holds the chosen label in its input, while the older one keeps the input empty.
  await wrapper.setProps({ modelValue: 3 })
  expect(input.element.value).toBe(texts[1])
})

describe('the select for long lists', () => {
  // A full name is chosen even if other labels contain it: "ion" gives 7 although "Onion" and
  // "Lion" match too, and "sudan" gives 6 although "South Sudan" comes first. The code in brackets
  // may be left out, as in "ukraine". A mere beginning such as "uk" chooses nothing on Tab, and a
  // tap on the option that is already selected emits nothing.
  it.each([
    ['apple ', 'Tab', 3],
    ['ukraine', 'Enter', 4],
    ['sudan', 'Enter', 6],
    ['uk', 'Tab', undefined],
    ['ion', 'Tab', 7],
    ['apple', 'Escape', undefined],
    ['lion', 'a click elsewhere', 2],
    ['onion', 'a tap on "Onion"', undefined],
  ] as const)('after "%s" and %s, selects %j', async (text, how, value) => {
    // These get the values 4 to 7, after the three shared options.
    const others = ['Ukraine (+380)', 'South Sudan (+211)', 'Sudan (+249)', 'Ion']
    const all = [...options, ...others.map((label, place) => ({ label, value: 4 + place }))]
    const wrapper = await mountApp(TypeaheadSelect, { props: { options: all, modelValue: 1 } })
    const input = await search(wrapper, text, all)
    if (how === 'a click elsewhere')
      document.body.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
    else if (how === 'a tap on "Onion"') document.querySelector<HTMLElement>('[role=option]')!.click()
    else await press(input, how)
    await flushPromises()
    // Gives `undefined` if no event was emitted, which the cases without a choice expect.
    expect(wrapper.emitted('update:modelValue')?.at(-1)?.[0]).toBe(value)
  })

  it.each([
    ['selects the chosen name', undefined, [0, 4]],
    ['leaves the caret in a text that is being typed', 'lio', [2, 2]],
  ])('%s on a click', async (_, typed, selection) => {
    const input = (await mountApp(TypeaheadSelect, { props: { options, modelValue: 2 } })).get('input')
    input.element.focus()
    if (typed) await input.setValue(typed)
    input.element.setSelectionRange(2, 2)
    await input.trigger('click')
    // Lets timers that the click has started run first. Otherwise the caret case could pass before
    // a late selection happens.
    await new Promise((resolve) => setTimeout(resolve))
    expect([input.element.selectionStart, input.element.selectionEnd]).toEqual(selection)
  })
})

describe('the older select', () => {
  // Reads the options that Quasar is given instead of the drawn rows, so the list needn't be open.
  const visible = (wrapper: Awaited<ReturnType<typeof mountApp>>) =>
    (wrapper.findComponent(QSelect).props('options') as { label: string }[]).map(({ label }) => label)

  const type = async (wrapper: Awaited<ReturnType<typeof mountApp>>, text: string) => {
    // Emits Quasar's filter event directly and applies the change at once, which leaves out the
    // typing and its delay.
    wrapper.findComponent(QSelect).vm.$emit('filter', text, (change: () => void) => change())
    await flushPromises()
    return visible(wrapper)
  }

  it('finds options by a part of their label, in any case', async () => {
    const wrapper = await mountApp(QPemixSelectLegacy, {
      props: { modelValue: 1, options: [null, ...options] },
    })
    // The `null` among the options must neither break the filter nor count as a match.
    expect(await type(wrapper, 'ION')).toEqual(['Onion', 'Lion'])
  })

  it('shows the typed text in place of the selected option', async () => {
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { options, modelValue: 2 } })
    const field = wrapper.get('.q-field__native')
    expect(field.text()).toBe('Lion')
    await wrapper.get('input').setValue('App')
    // The typed text is the input's value and no text node, so the field's text is empty once the
    // label "Lion" is gone.
    await vi.waitFor(() => expect(field.text()).toBe(''))
  })

  // Enter takes an option whose label begins with the text ("app"), but not one that only contains
  // it ("pple"), while Tab needs the full label. With several values, Enter after typing never
  // removes one: the second Enter leaves [1, 3] as it is, and [3] stays. After "ion", one
  // ArrowDown leads to "Lion", the second row.
  it.each([
    [2, 'app ', ['Enter'], [3]],
    [2, 'app', ['ArrowDown', 'Enter'], [3]],
    [2, 'pple', ['Enter'], undefined],
    [2, 'app', ['Tab'], undefined],
    [2, 'apple', ['Tab'], [3]],
    [[1], 'apple', ['Enter', 'Enter'], [[1, 3]]],
    [[3], 'apple', ['Enter'], undefined],
    [[1], 'ion', ['ArrowDown', 'Enter'], [[1, 2]]],
  ] as const)('with %j selected, after "%s" the keys %j select %j', async (modelValue, text, keys, value) => {
    const multiple = Array.isArray(modelValue)
    // The emitted value is written back to the props, as `v-model` does, so that the second of two
    // Enter keys meets the new selection.
    const wrapper = await mountApp(QPemixSelectLegacy, {
      props: {
        options,
        modelValue,
        multiple,
        'onUpdate:modelValue': (modelValue: unknown) => wrapper.setProps({ modelValue }),
      },
    })
    const input = await search(wrapper, text)
    for (const key of keys) await press(input, key)
    // Each event is recorded as a list of its arguments. `flat` removes that level, so [[1, 3]]
    // means one event with the value [1, 3].
    expect(wrapper.emitted('update:modelValue')?.flat()).toEqual(value)
  })

  it('on phones, chooses and removes nothing by Enter before an arrow key is pressed', async () => {
    const props = { options, modelValue: [1], multiple: true }
    const wrapper = await mountApp(QPemixSelectLegacy, { props })
    Platform.is.mobile = true
    onTestFinished(() => void (Platform.is.mobile = false))
    document.dispatchEvent(new Event('pointerdown'))
    const input = await search(wrapper, 'ion')
    await press(input, 'Enter')
    // "Onion" is selected and is the first match, so an Enter that acted on the first row would
    // have removed it.
    expect(wrapper.emitted('update:modelValue')).toBeUndefined()
    await search(wrapper, 'on')
    // Here it takes two presses to reach "Lion", while one is enough on a computer, because no row
    // is active at first.
    for (const key of ['ArrowDown', 'ArrowDown', 'Enter'] as const) await press(input, key)
    expect(wrapper.emitted('update:modelValue')).toEqual([[[1, 2]]])
  })

  it('keeps the selected options while Backspace is held, and removes the last one when it is pressed', async () => {
    const props = { options, modelValue: [1, 3], multiple: true }
    const wrapper = await mountApp(QPemixSelectLegacy, { props })
    // The held key comes first. If it removed something too, there would be two events instead of
    // the single [1].
    for (const repeat of [true, false])
      await wrapper.get('input').trigger('keydown', { key: 'Backspace', keyCode: 8, repeat })
    expect(wrapper.emitted('update:modelValue')).toEqual([[[1]]])
  })

  it('says that nothing was found', async () => {
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { options, modelValue: null } })
    await wrapper.get('input').setValue('F41.1')
    // The message is the sign to wait for, since there are no rows to count.
    await vi.waitFor(() => expect(document.body.textContent).toContain('No matching records found'))
  })

  // Without a value, the attribute is missing instead of empty.
  it.each([
    [2, 'Lion'],
    [[1, 3], 'Onion, Apple'],
    [null, undefined],
  ])('describes the selected value %o to screen readers as %j', async (modelValue, text) => {
    const props = { options, modelValue, multiple: Array.isArray(modelValue) }
    const wrapper = await mountApp(QPemixSelectLegacy, { props })
    expect(wrapper.get('[role=combobox]').attributes('aria-description')).toBe(text)
  })

  it('shows an option that is added to the same array', async () => {
    // The copy keeps "Pear" out of the shared `options`, since a push into a reactive array also
    // changes the array behind it.
    const growing = reactive([...options])
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { modelValue: 1, options: growing } })
    expect(await type(wrapper, 'ion')).toHaveLength(2)
    growing.push({ label: 'Pear', value: 4 })
    await flushPromises()
    // The new option appears although the array is the same object, and the earlier filter "ion"
    // no longer applies.
    expect(visible(wrapper)).toEqual(['Onion', 'Lion', 'Apple', 'Pear'])
  })

  async function useNarrowScreen() {
    // `Screen` is reactive, so a select that is already mounted switches from the menu to the
    // dialog when the updates are flushed.
    Screen.lt.md = true
    onTestFinished(() => void (Screen.lt.md = false))
    await flushPromises()
  }

  async function mountOnPhone() {
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { options, modelValue: 2 } })
    await useNarrowScreen()
    return wrapper.get('input')
  }

  it('on a phone, can be opened and left with a screen reader, which taps the input itself', async () => {
    await (await mountOnPhone()).trigger('click')
    // The first button in the dialog has to be the one that closes it.
    const close = await vi.waitUntil(() => document.querySelector<HTMLElement>('.q-dialog button'))
    expect(document.querySelectorAll('.q-dialog [role=option]')).toHaveLength(3)
    close.click()
    await vi.waitUntil(() => !document.querySelector('.q-dialog'))
  })

  it('on a phone, opens when the user types, closes on Tab, and only its search field opens the keyboard', async () => {
    const closed = await mountOnPhone()
    closed.element.focus()
    await closed.setValue('´')
    // A lone accent, which some keyboards send before its letter, doesn't open the dialog yet.
    expect(document.querySelector('.q-dialog')).toBeNull()
    await closed.setValue('ap')
    await flushPromises()
    // This is the dialog's own field, which takes over the focus and the text typed so far. The
    // name hides the helper `search` in this test.
    const search = document.activeElement as HTMLInputElement
    expect(search.closest('.q-dialog')).not.toBeNull()
    expect(search.value).toBe('ap')
    // `none` keeps the on-screen keyboard closed, and an empty mode leaves it to the browser.
    expect([closed.element.inputMode, search.inputMode]).toEqual(['none', ''])
    await press(new DOMWrapper(search), 'Tab')
    await vi.waitUntil(() => !document.querySelector('.q-dialog'))
  })

  it('on a phone, opens again after the user has left its page inside `KeepAlive` with the list open', async () => {
    // While `isAside` is set, `KeepAlive` keeps the select's instance and state instead of
    // unmounting it.
    const tabs = ({ isAside }: { isAside?: boolean }) =>
      h(KeepAlive, () => (isAside ? null : h(QPemixSelectLegacy, { options, modelValue: 2 })))
    const page = await mountApp(tabs)
    await useNarrowScreen()
    const shown = () => document.querySelectorAll('.q-dialog [role=option]').length
    await page.get('input').trigger('click')
    await vi.waitUntil(() => shown() === 3)

    await page.vm.$router.push('/other')
    await page.setProps({ isAside: true })
    await page.setProps({ isAside: false })
    // The dialog must not come back by itself. If the select still took itself for open, the next
    // click would have nothing to open.
    expect(shown()).toBe(0)
    await page.get('input').trigger('click')
    await vi.waitUntil(() => shown() === 3)
  })

  it('on wide screens, owns its open list, so that screen readers read the options after the field', async () => {
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { options, modelValue: 2 } })
    await wrapper.get('input').trigger('click')
    const list = await vi.waitUntil(() => document.querySelector('[role=listbox]'))
    expect(wrapper.get('.q-field').attributes('aria-owns')).toBe(list.id)
  })

  it('clears its value without opening the list', async () => {
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { modelValue: 1, options, clearable: true } })
    await wrapper.find('.q-btn').trigger('click')
    // Clearing emits `null`, not `undefined`, and does so once.
    expect(wrapper.emitted('update:modelValue')).toEqual([[null]])
    expect(document.querySelector('.q-menu, .q-dialog')).toBeNull()

    await wrapper.setProps({ modelValue: null })
    expect(wrapper.find('.q-btn').exists()).toBe(false)
  })
})
