/*
 * Mounts the time, date, date and time, and duration controls, and checks what they show and emit.
 * Most tests open a field with the keyboard and let Quasar's picker emit a choice, instead of
 * clicking through a calendar or a clock. A control's props stay as they are after a pick, so a
 * test that needs the new value passes it back itself. Some tests fake the date or the server's
 * replies to get the same result on every day and machine.
 */
import { describe, expect, it, vi } from 'vitest'
import { QDate, QForm, QTime } from 'quasar'
import { DOMWrapper, flushPromises, type VueWrapper } from '@vue/test-utils'
import { defineComponent, h } from 'vue'
import { answerRequests } from '../../../tests/support/replies'
import { mountApp } from '../../../tests/support/mountApp'
import QPemixAppDuration from './QPemixAppDuration.vue'
import QPemixDatepicker from './QPemixDatepicker.vue'
import QPemixDatetime from './QPemixDatetime.vue'
import QPemixTimepicker from './QPemixTimepicker.vue'

const shown = (wrapper: VueWrapper) => wrapper.findAll('input').map(({ element }) => element.value)

/** Opens the field with the keyboard, picks a value, and returns what the control emitted last. */
async function pick(
  wrapper: VueWrapper,
  picker: typeof QDate | typeof QTime,
  choice: string | null,
  field = 0,
) {
  await wrapper.findAll('input')[field]!.trigger('keyup', { keyCode: 13 })
  // Lets the opened picker render before it is looked up. The second flush lets the control handle
  // the choice.
  await flushPromises()
  wrapper.findComponent(picker).vm.$emit('update:modelValue', choice)
  await flushPromises()
  // Undefined if the control has emitted nothing, which one test below expects.
  return wrapper.emitted('update:modelValue')?.at(-1)?.[0]
}

describe('the time picker', () => {
  // The offset must be the one that applies at the picked time today. On 28 March in Bucharest it
  // is still UTC+2 at 01:00, but UTC+3 at 09:00, so 09:00 is stored as 06:00. On 31 October the
  // day starts with UTC+3, but 09:00 is already in UTC+2 and becomes 07:00.
  it.each([
    ['Europe/Bucharest', '2027-01-10T12:00Z', '22:30', '00:30'],
    ['Europe/Bucharest', '2027-07-10T12:00Z', '22:00', '01:00'],
    ['America/New_York', '2027-01-10T12:00Z', '03:00', '22:00'],
    ['Asia/Kathmandu', '2027-01-10T12:00Z', '03:15', '09:00'],
    // On the days when the clocks change: before the change, and after it.
    ['Europe/Bucharest', '2027-03-27T23:00Z', '06:00', '09:00'],
    ['Europe/Bucharest', '2027-10-31T15:00Z', '07:00', '09:00'],
  ])('in %s at %s, converts the stored %s to the local %s and back', async (zone, now, stored, local) => {
    // Only `Date` is faked. Timers stay real, so waiting for promises and rendering still works.
    vi.stubEnv('TZ', zone).useFakeTimers({ toFake: ['Date'], now: new Date(now) })
    const wrapper = await mountApp(QPemixTimepicker, { props: { modelValue: '12:00', emitAsUtc: true } })
    expect(await pick(wrapper, QTime, local)).toBe(stored)
    // Passes the stored time back, as a parent would, to check the opposite conversion.
    await wrapper.setProps({ modelValue: stored })
    expect(shown(wrapper)).toEqual([local])
  })

  it('without conversion from UTC, suggests 09:00 and emits the picked time', async () => {
    const wrapper = await mountApp(QPemixTimepicker, { props: { modelValue: '' } })
    expect(shown(wrapper)).toEqual(['09:00'])
    expect(await pick(wrapper, QTime, '10:15')).toBe('10:15')
  })
})

describe('the date picker', () => {
  const modelValue = new Date(2024, 4, 17, 9)

  it('shows the given day, and emits the picked one', async () => {
    const wrapper = await mountApp(QPemixDatepicker, { props: { label: 'From', modelValue } })
    expect(shown(wrapper)).toEqual(['17/05/2024'])
    // The emitted timestamp is midnight of the picked day. The 09:00 of the given value isn't
    // kept.
    expect(await pick(wrapper, QDate, '2024/05/20')).toBe(new Date(2024, 4, 20).getTime())
  })

  it('emits the selected day again when it is tapped a second time', async () => {
    const wrapper = await mountApp(QPemixDatepicker, { props: { label: 'From', modelValue } })
    // Quasar's calendar emits null when the selected day is tapped again, because that deselects
    // it. The control must emit the day instead of clearing it.
    expect(await pick(wrapper, QDate, null)).toBe(new Date(2024, 4, 17).getTime())
  })

  it('emits its value once in the requested text format', async () => {
    const wrapper = await mountApp(QPemixDatepicker, {
      props: { label: 'From', modelValue, formatModel: 'YYYY-MM-DD' },
    })
    // Nothing has been picked here: the control converts the given `Date` as soon as it is
    // mounted. The parent doesn't pass the text back, and the control must not emit again.
    expect(wrapper.emitted('update:modelValue')).toEqual([['2024-05-17']])
  })

  it('is in error while a required day is missing', async () => {
    const wrapper = await mountApp(QPemixDatepicker, {
      props: { label: 'From', modelValue: null, required: true },
    })
    expect(shown(wrapper)).toEqual([''])
    // The error is there from the start, without a validation or a visit to the field.
    expect(wrapper.text()).toContain('Please complete all mandatory fields')
    await wrapper.setProps({ modelValue })
    expect(wrapper.text()).not.toContain('Please complete')
  })

  it('starts with the year if the birthday is unknown, and offers no future day', async () => {
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 17, 9) })
    const wrapper = await mountApp(QPemixDatepicker, {
      props: { label: 'Birthday', modelValue: null, birthday: true },
    })
    await wrapper.find('input').trigger('keyup', { keyCode: 13 })
    await flushPromises()
    const calendar = wrapper.getComponent(QDate)
    expect(calendar.text()).toContain('1990')
    // Calls the calendar's own filter with days in its format. Today is 17 May 2026, and it is the
    // last day allowed.
    const isOffered = calendar.props('options') as (day: string) => boolean
    expect(['2026/05/17', '2026/05/18'].map(isOffered)).toEqual([true, false])
  })

  it('stays closed while disabled', async () => {
    const wrapper = await mountApp(QPemixDatepicker, { props: { label: 'From', disabled: true } })
    await wrapper.find('.picker-field').trigger('click')
    // The calendar isn't merely hidden: it isn't rendered at all.
    expect(wrapper.findComponent(QDate).exists()).toBe(false)
  })
})

describe('the date and time', () => {
  const start = new Date(2024, 4, 17, 14, 45)
  const mountDatetime = () => mountApp(QPemixDatetime, { props: { modelValue: start } })

  it('keeps the hour for a new day, and the day for a new hour', async () => {
    const wrapper = await mountDatetime()
    expect(shown(wrapper)).toEqual(['17/05/2024', '14:45'])
    expect(await pick(wrapper, QDate, '2024/05/20')).toEqual(new Date(2024, 4, 20, 14, 45))
    // The day is 17 May again, not 20 May, because `modelValue` is still `start` after the first
    // pick. Field 1 is the time.
    expect(await pick(wrapper, QTime, '09:45', 1)).toEqual(new Date(2024, 4, 17, 9, 45))
  })

  it('emits nothing when the day is cleared', async () => {
    // Unlike the date picker alone, this control ignores the null of a deselected day.
    expect(await pick(await mountDatetime(), QDate, null)).toBeUndefined()
  })
})

describe('the duration', () => {
  const settingsRequest = 'GET /rest/v2/provider/settings/settingsWithoutClients'
  // Asks the clock's filter directly, with hours and minutes as Quasar would pass them.
  const offers = (wrapper: VueWrapper, hours: number, minutes: number) =>
    (wrapper.findComponent(QTime).props('options') as (...time: number[]) => boolean)(hours, minutes)

  // A provider's limits come from the settings request: 90 minutes make 1:30 the longest duration.
  // The other role sends no request and gets the default maximum of 120 minutes, which is 2:00.
  // One minute more is refused in both cases.
  it.each([
    { userRole: 'prov', asked: [settingsRequest], longest: [1, 30] },
    { userRole: 'cust', asked: [], longest: [2, 0] },
  ])(
    'applies the duration limits for the role $userRole',
    async ({ userRole, asked, longest: [hours, minutes] }) => {
      const requests = answerRequests({
        [settingsRequest]: { profileID: 1, appMinDuration: 30, appMaxDuration: 90 },
      })
      const wrapper = await mountApp(QPemixAppDuration, { props: { modelValue: '00:50', userRole } })
      await pick(wrapper, QTime, '01:00')

      expect(requests.map(({ request }) => request)).toEqual(asked)
      expect([offers(wrapper, hours!, minutes!), offers(wrapper, hours!, minutes! + 1)]).toEqual([
        true,
        false,
      ])

      // With a screen reader, any time can be entered.
      const time = new DOMWrapper(document.body).get('input[type=time]')
      // 02:01 is 121 minutes and above both maximums, so it must not be emitted. 01:15 is 75
      // minutes and within both limits.
      await time.setValue('02:01')
      await time.setValue('01:15')
      expect(wrapper.emitted('update:modelValue')).toEqual([['01:00'], ['01:15']])
    },
  )

  // An empty value fails the validation in both rows, but with `error` set to false the field
  // doesn't show it. "00:00" counts as filled in, so it passes.
  it.each([
    { error: undefined, modelValue: '', isShown: true },
    { error: undefined, modelValue: '00:00', isShown: false },
    { error: false, modelValue: '', isShown: false },
  ])(
    'after validation with the value "$modelValue" and the prop `error` $error, an error is shown: $isShown',
    async ({ error, modelValue, isShown }) => {
      // Every request would fail, so the results can't depend on loaded settings.
      answerRequests({ '*': new Error('offline') })
      const form = defineComponent(
        () => () => h(QForm, () => h(QPemixAppDuration, { modelValue, error, userRole: 'cust' })),
      )
      const wrapper = await mountApp(form)
      // An empty field isn't marked before the form is validated.
      expect(wrapper.find('.q-field--error').exists()).toBe(false)

      expect(await wrapper.findComponent(QForm).vm.validate()).toBe(Boolean(modelValue))
      await flushPromises()
      expect(wrapper.find('.q-field--error').exists()).toBe(isShown)
    },
  )
})
