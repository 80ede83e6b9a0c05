/*
 * Checks the dialog in which a specialist answers a request for help, above all what happens to
 * unfinished text. Each test opens replies through the `eventBus` and reads the modal from the
 * document's body. Drafts belong to one request and one signed-in user, and disappear once they
 * are sent.
 */
import { DOMWrapper, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { eventBus } from '@/core/eventBus'
import { messageSocket } from '@/core/messageSocket'
import { keepSession } from '@/core/personalData'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import EventDialogs from './EventDialogs.vue'

const page = new DOMWrapper(document.body)
const answer = () => page.get('textarea')
const press = (button: string) => page.get(`.pemix-modal ${button}`).trigger('click')

let dialogs: VueWrapper
/**
 * The modal may take a moment to close, so this polls for up to three seconds until its component
 * is gone.
 */
const isClosed = () =>
  vi.waitFor(() => expect(dialogs.findComponent({ name: 'QPemixModal' }).exists()).toBe(false), 3000)

beforeEach(async () => {
  keepSession('andrei')
  answerRequests({ '*': true })
  dialogs = await mountApp(EventDialogs, { plugins: [messageSocket] })
})

/** Does what the button "Reply" in the notice of a request for help does. Resolves with the text in the dialog. */
async function replyTo(clientName: string): Promise<string> {
  // The client's name also serves as the request's ID, so each name has its own draft.
  eventBus.emit('replyMessage', { proSearchID: clientName, clientName })
  await vi.waitFor(() => expect(page.get('.pemix-modal h2').text()).toBe(`Reply - ${clientName}`), 5000)
  return answer().element.value
}

it('keeps an unfinished answer until it is sent, also while the specialist replies to somebody else', async () => {
  await replyTo('Ana')
  await answer().setValue('Dear Ana')
  expect(await replyTo('Dan')).toBe('')
  await answer().setValue('Dear Dan')
  await press('[data-tst-field=reply]')
  await isClosed()

  // Ana's draft has outlived the reply to Dan, while Dan's was sent and starts empty again.
  expect(await replyTo('Ana')).toBe('Dear Ana')
  expect(await replyTo('Dan')).toBe('')
})

it('opens the next reply while the last one is being sent or its dialog is closing', async () => {
  const sending = laterReply()
  // The reply is held back, so sending lasts until `arrive` is called.
  const asked = answerRequests({ '*': sending.reply })
  await replyTo('Eva')
  await answer().setValue('Dear Eva')
  await press('[data-tst-field=reply]')
  expect(await replyTo('Eva')).toBe('Dear Eva')
  await replyTo('Dan')
  // The request is still pending, but after the change to Dan and back the sent text must not be
  // offered a second time.
  expect(await replyTo('Eva')).toBe('')
  await replyTo('Dan')
  sending.arrive(true)
  // The finished request may only close its own dialog. The pause gives a late closing time to
  // happen, which would take Dan's reply away.
  await new Promise((resolve) => setTimeout(resolve, 500))
  expect(asked.map(({ body }) => body)).toEqual([{ id: 'Eva', data: 'Dear Eva' }])
  expect(page.get('h2').text()).toBe('Reply - Dan')

  await press('[aria-label=Close]')
  // Eva's reply opens while Dan's is still closing, and must remain when that has ended.
  await replyTo('Eva')
  await new Promise((resolve) => setTimeout(resolve, 500))
  expect(page.get('h2').text()).toBe('Reply - Eva')
})

it('shows no answer of a specialist who was signed in before', async () => {
  await replyTo('Ana')
  await answer().setValue('Only for Ana')
  await press('[aria-label=Close]')
  await isClosed()
  // Another user signs in without the dialogs being mounted anew, so the draft has to be dropped
  // because of the session itself.
  keepSession('another')
  expect(await replyTo('Ana')).toBe('')
})

it('closes the reply when another page opens', async () => {
  await replyTo('Ana')
  await dialogs.vm.$router.push('/provider/messages')
  await isClosed()
})
