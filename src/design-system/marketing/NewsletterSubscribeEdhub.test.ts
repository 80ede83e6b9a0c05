/*
 * Sends the newsletter form first with mistakes and then correctly, and checks the notices, the
 * requests and that a newly mounted form stays hidden.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { getLocalStorage } from '@/core/storage'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import NewsletterSubscribeEdhub from './NewsletterSubscribeEdhub.vue'

test('the form shows a notice for each missing field, and doesn’t appear again once it was sent', async () => {
  const asked = answerRequests({ 'POST /form/submit': true })
  const notices = vi.spyOn(notify, 'notice')
  const form = await mountApp(NewsletterSubscribeEdhub)

  // The address lacks a domain and the checkbox is still empty, so one submit must report both
  // problems.
  await form.get('input[type=email]').setValue('maya@')
  await form.trigger('submit')
  expect(notices.mock.calls.map(([{ text }]) => text)).toEqual([
    'Email address is not valid',
    'Please accept Privacy Policy',
  ])
  // Invalid input must not reach the server.
  expect(asked).toEqual([])

  await form.get('input[type=email]').setValue('maya@example.com')
  await form.get('.q-checkbox').trigger('click')
  await form.trigger('submit')
  await flushPromises()
  expect(asked.map(({ request }) => request)).toEqual(['POST /form/submit?formId=35'])
  expect(form.emitted('subscribed')).toHaveLength(1)

  // A second instance stands for a later visit.
  const next = await mountApp(NewsletterSubscribeEdhub)
  expect(next.find('form').exists()).toBe(false)
  // Empties the storage, so that nothing kept there affects another test.
  getLocalStorage().clear()
})
