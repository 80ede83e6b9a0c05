/*
 * Drives the mounted personal tab through its fields and its exposed `save()`, and compares the
 * events it emits with the requests that reach the back end. Each test signs in, may change the
 * account's record, and only then calls `open()`, which loads it. The store lasts for one test, so
 * unmounting and opening again stands for a later visit. `tab` and `asked` are shared with the
 * helpers, which read what was assigned last.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import TypeaheadSelect from '@/design-system/controls/TypeaheadSelect.vue'
import { createStore, type AppStore } from '@/store'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../../tests/support/replies'
import type { ProfileTab } from '../tab/useProfileTab'
import PersonalTab from './PersonalTab.vue'

const { answer, signIn } = useLocalBackend()
const loading = 'GET /rest/v2/client/personalInfo'
const saving = 'POST /rest/v2/client/saveTabPersonal'
const asking = 'POST /rest/v2/client/isPhoneNumberValidated'
const phoneOnFile = { phoneCountryCode: 'Romania (+40)', phoneNumber: '0722123456' }

let store: AppStore
let tab: VueWrapper
let asked: Asked[]

beforeEach(() => {
  store = createStore()
  asked = answerRequests({}, answer)
  for (const kind of ['success', 'error'] as const) vi.spyOn(notify, kind).mockReturnValue(() => {})
})

async function open(props: Record<string, unknown> = {}) {
  tab = await mountApp(PersonalTab, { store, props: { userRole: 'cust', ...props } })
  // The skeleton also goes away when the load fails, so this doesn't prove that the record is
  // there.
  await vi.waitFor(() => expect(tab.find('.q-skeleton').exists()).toBe(false))
}
/**
 * The test id is either on the input itself or on an element around it.
 */
const field = (id: string) => tab.get<HTMLInputElement>(`input[data-tst="${id}"], [data-tst="${id}"] input`)
const select = (id: string) =>
  tab.findAllComponents(TypeaheadSelect).find((one) => one.find(`[data-tst="${id}"]`).exists())!
const choose = (id: string, value: string) => select(id).setValue(value)
/**
 * Compares the beginning only, because a save for a specialist has `?specialistID=…` at the end.
 */
const sent = () => asked.filter(({ request }) => request.startsWith(saving))

/** Saves the tab, and returns all events that it has emitted so far. */
async function save() {
  await (tab.vm.$.exposed as ProfileTab).save()
  // The names come in this list's order, not in the order of the events, and each at most once.
  return ['validationError', 'saveError', 'saved'].filter((name) => tab.emitted(name))
}

it('accepts the phone "null", the time zone "UTC" and a birth before 1970, and sends unknown fields back', async () => {
  await signIn('odd-details')
  await open()
  const shown = ['USER_TIMEZONE_COUNTRY', 'USER_TIMEZONE_CITY', 'USER_PHONE_COUNTRY', 'USER_PHONE_NUMBER']
  // "UTC" has no slash, so it is shown as a city of the group "Others". The text "null" leaves the
  // number empty and the country at its default.
  expect(shown.map((id) => field(id).element.value)).toEqual(['Others', 'UTC', 'Romania (+40)', ''])
  // Both 03 and 04 pass, because one moment can fall on neighbouring days in different time zones.
  expect(field('USER_BIRTH_DATE').element.value).toMatch(/^0[34]\/11\/1958$/)
  expect(await save()).toEqual(['saved'])
  expect(sent()[0]?.body).toMatchObject({ timezone: 'UTC', phoneNumber: '', photoPath: '' })
})

it('shows no default birth date, and refuses an incomplete record with one notice', async () => {
  await signIn('nothing')
  await open()
  expect(field('USER_BIRTH_DATE').element.value).toBe('')
  expect(tab.find('.q-field--error').exists()).toBe(false)
  expect(await save()).toEqual(['validationError'])
  await vi.waitFor(() => expect(tab.find('.q-pemix-datepicker .q-field--error').exists()).toBe(true))
  expect(notify.error).toHaveBeenCalledOnce()
  expect(sent()).toEqual([])
})

it.each(['Europe/Bucharest', null])(
  'requires a city when the time zone’s region changes, and accepts a zone with three parts (before: %s)',
  async (timezone) => {
    // Changes the record that the back end will send, so this must come before `open()`.
    Object.assign(await signIn('client'), { timezone })
    await open()
    await choose('USER_TIMEZONE_COUNTRY', 'America')
    expect(await save()).toEqual(['validationError'])
    // Only the first slash separates region and city, so the city may contain one itself.
    await choose('USER_TIMEZONE_CITY', 'North_Dakota/Center')
    await save()
    expect(sent()).toMatchObject([{ body: { timezone: 'America/North_Dakota/Center' } }])
  },
)

it.each<[string, () => Promise<unknown>]>([
  ['only another dial code', () => choose('USER_PHONE_COUNTRY', 'Germany (+49)')],
  ['a number typed just before', () => field('USER_PHONE_NUMBER').setValue('0733123456')],
  [
    'a number typed at an earlier visit',
    async () => {
      await field('USER_PHONE_NUMBER').setValue('0733123456')
      tab.unmount()
      // The load leaves an edited record of the same person alone, so the number typed before
      // survives it.
      await open()
      expect(field('USER_PHONE_NUMBER').element.value).toBe('0733123456')
    },
  ],
])('refuses %s without its SMS code, but accepts the stored phone number again', async (_, change) => {
  Object.assign(await signIn('client'), { contact: phoneOnFile })
  await open()
  await change()
  expect(await save()).toEqual(['validationError'])
  expect(sent()).toEqual([])

  // With both parts as on file, `isSamePhone` is true again, and no code is needed.
  await choose('USER_PHONE_COUNTRY', phoneOnFile.phoneCountryCode)
  await field('USER_PHONE_NUMBER').setValue(phoneOnFile.phoneNumber)
  expect(await save()).toContain('saved')
})

it('doesn’t offer to verify a phone number again that was verified at an earlier visit', async () => {
  await signIn('client')
  await open()
  await field('USER_PHONE_NUMBER').setValue('0722123456')
  tab.unmount()
  answerRequests({ [asking]: true }, answer)
  await open()
  await vi.waitFor(() => expect(tab.find('.phone-check-link').exists()).toBe(false))
  expect(field('USER_PHONE_NUMBER').element.value).toBe('0722123456')
})

it('treats a phone number as new if a save has removed it before', async () => {
  Object.assign(await signIn('client'), { contact: phoneOnFile })
  await open()
  await field('USER_PHONE_NUMBER').setValue('')
  expect(await save()).toEqual(['saved'])
  // The save has put an empty number on file, so the old one no longer matches and needs a code
  // again.
  await field('USER_PHONE_NUMBER').setValue(phoneOnFile.phoneNumber)
  expect(await save()).toContain('validationError')
})

it('ignores a late reply about a phone number that has changed since', async () => {
  await signIn('client')
  const { reply, arrive } = laterReply()
  asked = answerRequests({ [asking]: reply }, answer)
  await open()
  await field('USER_PHONE_NUMBER').setValue('0722123456')
  // Not awaited, because the save can't end before the reply about the first number arrives.
  const answers = save()
  await flushPromises()
  await field('USER_PHONE_NUMBER').setValue('0733123456')
  // This confirms the first number, and must not count for the second, which is in the field by
  // now.
  arrive(true)
  expect(await answers).toEqual(['validationError'])
})

it('emits only "saveError" when a save fails, and renames the user only when it succeeds', async () => {
  await signIn('specialist')
  store.commit('userInfo/updateUserName', 'Dr. Andrei Munteanu')
  store.commit('userInfo/updateFirstName', 'Andrei')
  answerRequests({ [saving]: new TypeError('offline') }, answer)
  await open({ userRole: 'prov' })
  await field('USER_NAME').setValue('Andi')
  expect(await save()).toEqual(['saveError'])
  // The failed request throws before `rename` is committed.
  expect(store.state.userInfo.userName).toBe('Dr. Andrei Munteanu')

  answerRequests({}, answer)
  await save()
  expect(store.state.userInfo).toMatchObject({ userName: 'Dr. Andi Munteanu', firstName: 'Andi' })
})

it('saves nothing after a failed load', async () => {
  await signIn('client')
  asked = answerRequests({ [loading]: new TypeError('offline') }, answer)
  await open()
  expect(tab.text()).toContain('Retry')
  // `useProfileTab` refuses this before the tab's own check, as the load's status isn't "loaded".
  expect(await save()).toEqual(['validationError'])
  expect(sent()).toEqual([])
})

it('lets an administrator change a specialist’s phone number without an SMS code', async () => {
  await signIn('admin')
  store.commit('userInfo/updateUserRole', { isAdmin: true })
  // The administrator's own record is now in the store, and the next visit must load the
  // specialist's instead.
  await open({ userRole: 'admin' })
  tab.unmount()

  await open({ userRole: 'admin', specialistId: 2001 })
  await vi.waitFor(() => expect(field('PROV_URL').element.value).toMatch(/\/en\/a\/andrei-munteanu$/))
  await field('USER_PHONE_NUMBER').setValue('0733123456')
  expect(await save()).toEqual(['saved'])
  expect(sent()).toMatchObject([{ request: `${saving}?specialistID=2001`, body: { name: 'Andrei' } }])
  // A save for someone else must not rename the signed-in user.
  expect(store.state.userInfo.userName).toBe('')
})
