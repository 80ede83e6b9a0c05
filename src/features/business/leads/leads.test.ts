/*
 * Fills in and sends the contact form of two employer pages against a local backend. The form is
 * sent twice, first with an address for which nothing may open, then with one that leads to the
 * thanks. One page then opens its book, the other opens nothing.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import OrganizationalWellbeing from './OrganizationalWellbeing.vue'
import Veltora from './Veltora.vue'

const backend = useLocalBackend()
afterEach(() => vi.unstubAllGlobals())

it.each([
  ['the book', OrganizationalWellbeing, ['/_local/documents/wellbeing-at-work.pdf']],
  ['nothing', Veltora, []],
])('opens %s after the contact details have been sent', async (_, page, expected) => {
  const opened: string[] = []
  // Null is also what `window.open` returns when a browser blocks the window. Only the path is
  // recorded, so the host doesn't matter.
  vi.spyOn(window, 'open').mockImplementation((address) => {
    opened.push(new URL(String(address), location.href).pathname)
    return null
  })
  const view = await mountApp(page, { plugins: [pemixRoute] })
  await vi.waitFor(() => expect(view.find('form').exists()).toBe(true), 5000)
  const [name, company, email, phone] = view.findAll('input.q-field__native')
  await name!.setValue('Ana Pop')
  await company!.setValue('Norvela')
  await email!.setValue('fail@example.com')
  await phone!.setValue('0721 555 010')
  for (const box of view.findAll('.q-checkbox')) await box.trigger('click')

  const send = view.get('button[type=submit]')
  await send.trigger('submit')
  await vi.waitFor(() => expect(view.find('.q-spinner').exists()).toBe(false))
  // The spinner has gone, so the first attempt is over, and it must not have opened the file.
  expect(opened).toEqual([])

  // Only the email changes. The other entries are still in the form from the first attempt.
  await email!.setValue('ana@example.com')
  await send.trigger('submit')
  await vi.waitFor(() => expect(view.text()).toContain('Thank you'))
  expect(opened).toEqual(expected)
  // The link is for users whose browser has blocked the window.
  expect(view.findAll('.contact-form a').map((link) => link.attributes('href'))).toEqual(expected)
  // The form never asked for a country here, and the message shows a dash in its place.
  expect(backend.state.outbox[0]!.text).toMatch(
    /country: – · natureOfInterest: OTHER .* message: organizational wellbeing/,
  )
})
