import { describe, expect, it, vi } from 'vitest'
import { flushPromises } from '@vue/test-utils'
import { QSelect } from 'quasar'
import { reactive } from 'vue'
import { mountApp } from '../../../tests/support/mountApp'
import QPemixSelect from './QPemixSelect.vue'
import QPemixSelectLegacy from './QPemixSelectLegacy.vue'

const options = [
  { label: 'Onion', value: 1 },
  { label: 'Lion', value: 2 },
  { label: 'Apple', value: 3 },
]

describe('the select', () => {
  it.each([
    [{ options, modelValue: 2 }, 'Lion'],
    [{ options, modelValue: 9 }, ''],
    [{ options, modelValue: [1, 3] }, 'Onion, Apple'],
    [{ options: [], modelValue: 3 }, '3'],
    [{ options: [], modelValue: [] }, ''],
    [{ options: [{ id: 7, name: 'Own' }], modelValue: 7, optionValue: 'id', optionLabel: 'name' }, 'Own'],
  ])('shows for %o the text "%s", and tells it to a screen reader', async (props, text) => {
    const wrapper = await mountApp(QPemixSelect, { props: { ...props, emitValue: true } })
    expect(wrapper.find('.q-field__native').text()).toBe(text)
    expect(wrapper.get<HTMLInputElement>('[role=combobox]').element.value).toBe(text)
  })

  it("tells the caller's own text in place of the chosen option's", async () => {
    const wrapper = await mountApp(QPemixSelect, {
      props: { options, modelValue: 2, emitValue: true },
      attrs: { displayValue: 'Two' },
    })
    expect(wrapper.get<HTMLInputElement>('[role=combobox]').element.value).toBe('Two')
  })

  it("draws rows with the caller's label, and passes settings, events and methods through", async () => {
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
    expect(select.props()).toMatchObject({ label: 'Kind', menuOffset: [0, 12], menuAnchor: 'bottom start' })

    const { showPopup, getOptionLabel } = wrapper.vm as unknown as QSelect
    expect(getOptionLabel({ name: 'Other' })).toBe('Other')
    showPopup()
    await flushPromises()
    const row = document.querySelector<HTMLElement>('.q-menu--pemix .q-item')!
    expect(row.textContent).toBe('Own')
    row.click()
    expect(chosen).toEqual([{ name: 'Own' }])
  })
})

describe('the older select', () => {
  const visible = (wrapper: Awaited<ReturnType<typeof mountApp>>) =>
    (wrapper.findComponent(QSelect).props('options') as { label: string }[]).map(({ label }) => label)

  const type = async (wrapper: Awaited<ReturnType<typeof mountApp>>, text: string) => {
    wrapper.findComponent(QSelect).vm.$emit('filter', text, (change: () => void) => change())
    await flushPromises()
    return visible(wrapper)
  }

  it('finds options by a part of their label, in any case', async () => {
    const wrapper = await mountApp(QPemixSelectLegacy, {
      props: { modelValue: 1, options: [null, ...options] },
    })
    expect(await type(wrapper, 'ION')).toEqual(['Onion', 'Lion'])
  })

  it('shows what is typed in place of the choice', async () => {
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { options, modelValue: 2 } })
    const field = wrapper.get('.q-field__native')
    expect(field.text()).toBe('Lion')
    await wrapper.get('input').setValue('App')
    await vi.waitFor(() => expect(field.text()).toBe(''))
  })

  it('says that nothing was found', async () => {
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { options, modelValue: null } })
    await wrapper.get('input').setValue('F41.1')
    await vi.waitFor(() => expect(document.body.textContent).toContain('No matching records found'))
  })

  it.each([
    [2, 'Lion'],
    [[1, 3], 'Onion, Apple'],
    [null, undefined],
  ])('tells a screen reader what %o means, beside what is typed', async (modelValue, text) => {
    const props = { options, modelValue, multiple: Array.isArray(modelValue) }
    const wrapper = await mountApp(QPemixSelectLegacy, { props })
    expect(wrapper.get('[role=combobox]').attributes('aria-description')).toBe(text)
  })

  it('follows a change inside the options', async () => {
    const growing = reactive([...options])
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { modelValue: 1, options: growing } })
    expect(await type(wrapper, 'ion')).toHaveLength(2)
    growing.push({ label: 'Pear', value: 4 })
    await flushPromises()
    expect(visible(wrapper)).toEqual(['Onion', 'Lion', 'Apple', 'Pear'])
  })

  it('clears once and stays closed', async () => {
    const wrapper = await mountApp(QPemixSelectLegacy, { props: { modelValue: 1, options, clearable: true } })
    await wrapper.find('.q-btn').trigger('click')
    expect(wrapper.emitted('update:modelValue')).toEqual([[null]])
    expect(document.querySelector('.q-menu, .q-dialog')).toBeNull()

    await wrapper.setProps({ modelValue: null })
    expect(wrapper.find('.q-btn').exists()).toBe(false)
  })
})
