/*
 * Fills in the contact form, submits it, and checks the message in the local backend's outbox as
 * well as what the page shows afterwards. `openForm` mounts the form with a router in memory, so
 * tests can choose the opening address and watch later navigation. Some tests replace single
 * replies to see how the form recovers from a failed request.
 */
import type { VueWrapper } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { hasUnsavedChanges } from '@/core/navigation/leaving'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import ContactForm from './ContactForm.vue'

const backend = useLocalBackend()
// The data layer is global, so events left in it would show up in the next test.
afterEach(() => void delete window.dataLayer)

async function openForm(props: Record<string, unknown> = {}, path = '/en/contact') {
  const empty = { render: () => null }
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/:page(.*)*', component: empty },
      { path: '/home', name: 'index', component: empty },
    ],
  })
  // The route must be settled before mounting, so that the form finds a query such as
  // `?messageSent` from the start.
  await router.push(path)
  const form = await mountApp(ContactForm, { props, router, plugins: [pemixRoute] })
  // Compares only the beginning of the label, so anything after the name doesn't matter. For a
  // field that isn't shown, it throws.
  const type = (label: string, text: string) =>
    form
      .findAll('label')
      .find((field) => field.text().startsWith(label))!
      .get('input, textarea')
      .setValue(text)
  return { form, type, router }
}

const button = (form: VueWrapper) => form.get<HTMLButtonElement>('button[type=submit]')
/**
 * A click toggles a checkbox, so a second call would clear the ticks again.
 */
const tickAll = (form: VueWrapper) =>
  Promise.all(form.findAll('.q-checkbox').map((box) => box.trigger('click')))

const short = {
  contactSentFrom: 'clinicLp',
  contactFieldsToRemove: ['country', 'natureOfInterest', 'phoneNumber', 'company'],
  noRedirect: true,
}

it('needs every visible field, and sends default values for the others', async () => {
  window.dataLayer = []
  const { form, type } = await openForm({
    ...short,
    trackingEventData: { event: 'sendMessage', title: 'Hi' },
  })
  await type('Full name', ' Ana Pop ')
  await type('Email address', 'ana@')
  // A name and an address alone don't count as unsaved changes, but a message does.
  expect(hasUnsavedChanges()).toBe(false)
  await form.get('textarea').setValue('Hello')
  expect(hasUnsavedChanges()).toBe(true)
  await tickAll(form)
  // Everything is filled in and ticked by now, so only the incomplete address "ana@" keeps the
  // button disabled.
  expect(button(form).element.disabled).toBe(true)
  await vi.waitFor(() => expect(form.text()).toContain('Email address is not valid'))

  await type('Email address', 'ana@example.com')
  const scrolledTo = vi.spyOn(Element.prototype, 'scrollIntoView')
  // `trigger` does nothing on a disabled element, so this also depends on the corrected address
  // having enabled the button.
  await button(form).trigger('submit')
  await vi.waitFor(() => expect(form.emitted('messageSent')).toHaveLength(1))
  expect(form.text()).toContain('The message has been sent')
  expect(hasUnsavedChanges()).toBe(false)
  // `contexts` holds the element of each call, so this proves that the page scrolled once, to the
  // status message.
  expect(scrolledTo.mock.contexts).toEqual([form.get('[role=status]').element])
  expect(backend.state.outbox[0]!.text).toBe(
    'fullName: Ana Pop · company: – · email: ana@example.com · phoneNumber: – · country: GB · natureOfInterest: OTHER · newsAgreement: true · processDataAgreement: true · contactSentFrom: clinicLp · message: Hello',
  )
  expect(window.dataLayer).toEqual([expect.objectContaining({ event: 'sendMessage', title: 'Hi' })])
})

it('keeps what was typed when the message is refused', async () => {
  const { form, type } = await openForm({
    ...short,
    contactFieldsToRemove: [...short.contactFieldsToRemove, 'message', 'newsAgreement', 'dataAgreement'],
    explicitModel: { message: 'organizational wellbeing' },
  })
  await type('Full name', 'Ana')
  await type('Email address', 'fail@example.com')
  await button(form).trigger('submit')
  // The spinner goes away whether sending succeeds or fails, so the missing event is only checked
  // after this.
  await vi.waitFor(() => expect(form.find('.q-spinner').exists()).toBe(false))
  expect(form.emitted('messageSent')).toBeUndefined()
  expect(form.get<HTMLInputElement>('input').element.value).toBe('Ana')

  await type('Email address', 'ana@example.com')
  await button(form).trigger('submit')
  await vi.waitFor(() => expect(form.emitted('messageSent')).toHaveLength(1))
  // The refused message never reached the outbox, so the first entry is the second attempt. With
  // `explicitModel`, the hidden country is sent as a dash instead of GB.
  expect(backend.state.outbox[0]!.text).toContain('country: – · ')
  expect(backend.state.outbox[0]!.text).toContain('message: organizational wellbeing')
})

it('if the options of the field "Nature of interest" fail to load, "Retry" loads them again', async () => {
  const natures = vi.fn(() => new Response('', { status: 500 }))
  answerRequests({ 'GET /rest/v2/public/naturesOfInterest': natures }, backend.answer)
  const { form, type } = await openForm()
  await type('Full name', 'Ana')
  await vi.waitFor(() => expect(form.text()).toContain('Retry'))
  // From here on, the backend answers this request too, so "Retry" can succeed.
  answerRequests({}, backend.answer)
  // The field must not be disabled, since screen readers would then call its button disabled, too.
  await form.get('.q-field--error:not([aria-disabled=true]) button').trigger('click')
  await vi.waitFor(() => expect(form.find('.q-field--error').exists()).toBe(false))
  expect(form.get<HTMLInputElement>('input').element.value).toBe('Ana')
})

// The last column lists the paths opened within ten seconds. Unmounting stands for opening another
// page, and must cancel the pending redirect.
it.each([
  ['opens the home page ten seconds later', false, ['/home']],
  ['stays where it is if the user has opened another page', true, []],
])('after sending, the app %s', async (_, leaves, expected) => {
  // The timers must be faked before mounting, or the form's countdown would run in real time.
  vi.useFakeTimers()
  const { form, router } = await openForm({}, '/en/contact?messageSent')
  expect(form.text()).toContain('Thank you for contacting us')
  const opened: string[] = []
  // Added after the first navigation, so it records only later ones. `void` drops the number that
  // `push` returns, which the router would otherwise get as the guard's result.
  router.beforeEach(({ path }) => void opened.push(path))
  if (leaves) form.unmount()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(opened).toEqual(expected)
})
