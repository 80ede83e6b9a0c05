/*
 * Mounts the form for name and phone number against a local backend, and checks when saving is
 * refused, fails or succeeds. Each test signs in first and then opens the form, because the form
 * loads the client's details on opening. Refusals are read from the spied `notify.error`, and
 * results from the emitted events and the recorded requests.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { DialCodeSelect, ValidatePhone } from '@/features/phoneValidation'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { PersonalInformationMinimal } from '.'

const { answer, signIn, state } = useLocalBackend()

let form: VueWrapper
beforeEach(() => {
  for (const kind of ['success', 'error'] as const) vi.spyOn(notify, kind).mockReturnValue(() => {})
})

async function open(props: Record<string, unknown> = {}) {
  form = await mountApp(PersonalInformationMinimal, { props })
  // The fields appear only after loading. `get` throws until then, which makes `waitFor` try
  // again.
  await vi.waitFor(() => field('USER_NAME'))
}
const field = (id: string) => form.get(`input[data-tst="${id}"]`)
const save = () => form.get('#personal-save-dirty-changes button').trigger('click')
const wantsCheck = () => form.text().includes('Validate phone number')
const refusedWith = (text: string) =>
  vi.waitFor(() =>
    expect(notify.error).toHaveBeenLastCalledWith(
      expect.objectContaining({ text: expect.stringContaining(text) }),
    ),
  )

it('saves the details for a medical booking only with a personal identification number', async () => {
  await signIn('no-billing')
  await open({ medicalDomain: true })
  // Filling in the loaded details must not count as an edit.
  expect(form.emitted('personalDirty')).toBeUndefined()
  await field('USER_NAME').setValue('Ilinca')
  await save()
  await refusedWith('PIN')
  expect(form.vm.$.exposeProxy).toHaveProperty('isInvalid', true)

  await field('USER_PIN').setValue('2900101')
  // The name is saved before this request fails. The form must still report false and stay dirty,
  // so that a second save sends everything again.
  answerRequests({ 'POST /rest/client/beneficiary': new TypeError('offline') }, answer)
  await save()
  await vi.waitFor(() => expect(form.emitted('saved')).toEqual([[false]]))

  const asked = answerRequests({}, answer)
  await save()
  await vi.waitFor(() => expect(form.emitted('saved')).toEqual([[false], [true]]))
  // The request swaps the names: `firstName` holds the surname, and `lastName` the name that was
  // typed above.
  expect(asked.at(-1)?.body).toEqual({ firstName: 'Dinescu', lastName: 'Ilinca', ssn: '2900101' })
  expect(form.text()).not.toContain('Save changes')
})

it('saves the stored phone number with another country code only after its SMS code was entered', async () => {
  const client = await signIn('join-code')
  await open()
  expect(wantsCheck()).toBe(false)
  // The number itself stays the same. A new country code alone must make the earlier verification
  // invalid.
  await form.getComponent(DialCodeSelect).setValue('Romania (+40)')
  await save()
  await refusedWith('validate your phone')

  await form.get('.phone-check-link').trigger('click')
  const entry = await vi.waitFor(() => form.getComponent(ValidatePhone).get('input'))
  await entry.setValue(state.outbox[0]!.code)
  await entry.trigger('keydown', { key: 'Enter' })
  await vi.waitFor(() => expect(wantsCheck()).toBe(false))
  await save()
  await vi.waitFor(() => expect(client.contact?.phoneCountryCode).toBe('Romania (+40)'))
})

it('applies a late reply only to the phone number that it is about', async () => {
  await signIn('join-code')
  await open()
  const late = laterReply()
  const asked = answerRequests({ 'POST /rest/v2/client/isPhoneNumberValidated': late.reply }, answer)
  await field('PHONE_NO').setValue('07700 900 111')
  await vi.waitFor(() => expect(asked[0]?.body).toMatchObject({ phoneNumber: '07700900111' }))
  await field('PHONE_NO').setValue('07700900222')
  // Ends the held reply, so that the second number gets an answer from the backend.
  answerRequests({}, answer)
  // This confirms 07700900111 while the field shows 07700900222, so the save below must still be
  // refused.
  late.arrive(true)
  await flushPromises()
  await save()
  await refusedWith('validate your phone')

  // The late answer was kept for its own number, so typing that number again needs no new check.
  await field('PHONE_NO').setValue('07700900111')
  expect(wantsCheck()).toBe(false)
})
