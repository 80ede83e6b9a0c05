/*
 * Follows a phone number from the typed text to the confirmed code: which numbers the form
 * accepts, how it tidies them, how a code is requested, and how the dialog treats a right or wrong
 * one. The first test signs in to a local back end, whose record shows whether a code counted. The
 * others call the rules directly or mount a component, and some make requests fail or watch for
 * them.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { QInput } from 'quasar'
import { expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import {
  canPhoneBeSaved,
  ModalValidatePhone,
  PhoneFields,
  phoneNumberValidation,
  sendSmsCode,
  type PhoneCheck,
} from '.'

const { state, signIn } = useLocalBackend()

/** Finds an element of the dialog, which is added to the end of the page, outside its component. */
const find = <Tag extends HTMLElement>(selector: string) => document.querySelector<Tag>(selector)!

/**
 * Types into the dialog and submits. The flush after `input` lets the component take in the code
 * before the submission uses it, and the last flush lets the handlers finish.
 */
async function enter(code: string, how: 'Enter' | 'OK') {
  const field = find<HTMLInputElement>('.pemix-modal input')
  field.value = code
  field.dispatchEvent(new Event('input'))
  await flushPromises()
  if (how === 'OK') find('[data-tst-field="VERIFY_CODE"]').click()
  else field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }))
  await flushPromises()
}

const openModal = (twilioPhonenumber?: string): Promise<VueWrapper> =>
  mountApp(ModalValidatePhone, { props: { modelValue: true, twilioPhonenumber } })

it('accepts only the newest code, for the reference that the back end returned', async () => {
  const notice = vi.spyOn(notify, 'notice').mockReturnValue(() => {})
  // These values become the codes 012345 and 654321, in this order. Another call of `Math.random`
  // before the two sends would use one of them up.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.012345).mockReturnValueOnce(0.654321)
  const { terms } = await signIn('phone')
  const modal = await openModal('+40712345678')
  // The leading 0 gives way to +40. Both sends return the same reference, so the reference can't
  // tell which code is newer.
  expect(await sendSmsCode('Romania (+40)', '0712345678')).toBe('+40712345678')
  expect(await sendSmsCode('Romania (+40)', '0712345678')).toBe('+40712345678')
  expect(state.outbox.map(({ code }) => code)).toEqual(['654321', '012345'])

  await enter('012345', 'Enter')
  await vi.waitFor(() => expect(notice).toHaveBeenCalled())
  expect(terms.shouldValidatePhone).toBe(true)

  await enter('654321', 'OK')
  // `[[]]` means exactly one event, without arguments.
  await vi.waitFor(() => expect(modal.emitted('phoneVerified')).toEqual([[]]))
  expect(terms.shouldValidatePhone).toBe(false)
})

it('tells the user if no code could be sent', async () => {
  const error = vi.spyOn(notify, 'error').mockReturnValue(() => {})
  answerRequests({ '*': new TypeError('offline') })
  const modelValue = { phoneCountryCode: 'Romania (+40)', phoneNumber: '0712345678' }
  const fields = await mountApp(PhoneFields, { props: { modelValue, check: {} as PhoneCheck } })
  await fields.get('.phone-check-link').trigger('click')
  await flushPromises()
  expect(error).toHaveBeenCalledExactlyOnceWith({ title: 'Server error. Please try again!' })
})

it.each([
  ['a short code', '12345', '+40712345678'],
  ['a code if none was sent', '123456', undefined],
])('refuses %s without a request', async (_, code, reference) => {
  const error = vi.spyOn(notify, 'error').mockReturnValue(() => {})
  const asked = vi.spyOn(globalThis, 'fetch')
  await openModal(reference)
  await enter(code, 'Enter')
  expect(error).toHaveBeenCalledWith(expect.objectContaining({ text: expect.stringContaining('six') }))
  expect(asked).not.toHaveBeenCalled()
})

// An empty number can be saved, even without a country. A number that is present needs a country
// and a plausible length.
it.each([
  ['Romania (+40)', '0712345678', true],
  ['Romania (+40)', '0712345', false],
  ['Romania (+40)', '07123456789012', false],
  [null, '0712345678', false],
  [null, '', true],
])('with the country code %s and the number "%s", a phone can be saved: %s', (country, number, expected) => {
  expect(canPhoneBeSaved({ phoneCountryCode: country, phoneNumber: number })).toBe(expected)
})

// By default, 13 digits pass and 14 fail. `longestNumber` replaces this limit.
it.each([
  ['0712345678901', {}, true],
  ['07123456789012', {}, false],
  ['07123456789012', { longestNumber: Infinity }, true],
])('the field accepts "%s" with %o: %s', async (phoneNumber, props, expected) => {
  const modelValue = { phoneCountryCode: 'Romania (+40)', phoneNumber }
  const fields = await mountApp(PhoneFields, { props: { modelValue, check: {} as PhoneCheck, ...props } })
  expect(await fields.getComponent(QInput).vm.validate()).toBe(expected)
})

it.each([
  ['Romania (+40)', '0712 345 678', true],
  ['Romania (+40)', '40712345678', false],
  // These valid numbers begin with their country's code.
  ['Italy (+39)', '3912345678', true],
  ['Finland (+358)', '35824998', true],
  // A local number gets its area code.
  ['Barbados (+1246)', '2341234', true],
])('with the country code %s, "%s" is a valid number: %s', async (country, number, expected) => {
  await mountApp({ render: () => null })
  expect(phoneNumberValidation(number, country) === true).toBe(expected)
})

// Only the prefix of the chosen country is removed, whether typed as +40 or 0040. The +44 of
// another country stays, and so does +40 if no country is chosen. Spaces, brackets, slashes and
// hyphens disappear, but letters and Arabic digits are kept.
it.each([
  ['Romania (+40)', '+40 712 345 678', '712345678'],
  ['Romania (+40)', '0040 (0)712/345-678', '0712345678'],
  ['Cayman Islands (+ 345)', '+345 916 1234', '9161234'],
  ['Romania (+40)', '+44 7700 900123', '+447700900123'],
  ['Romania (+40)', '0400 12x', '040012x'],
  ['Romania (+40)', '٠٧١٢ ٣٤٥', '٠٧١٢٣٤٥'],
  [null, '+40 712 345 678', '+40712345678'],
])('with the country code %s, "%s" becomes %s', async (phoneCountryCode, typed, phoneNumber) => {
  // The component writes its result into this object, so the test reads it here and not from an
  // event.
  const modelValue = { phoneCountryCode, phoneNumber: '' }
  const fields = await mountApp(PhoneFields, { props: { modelValue, check: {} as PhoneCheck } })
  await fields.get('[type=tel]').setValue(typed)
  expect(modelValue.phoneNumber).toBe(phoneNumber)
})
