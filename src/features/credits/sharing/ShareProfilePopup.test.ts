/*
 * Tests the popup for sharing a referral link or a specialist's profile, from the choice of a way
 * to share up to the link, dialog or request that results. `open` mounts the popup with faked
 * replies and returns `choose`, which taps an entry or a footer button. The helpers search the
 * whole document, so whatever an earlier popup left there would be counted too.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { mountApp } from '../../../../tests/support/mountApp'
import { notify } from '@/core/notices/notify'
import { createStore } from '@/store'
import ShareProfilePopup from './ShareProfilePopup.vue'

const codeRequest = 'GET /rest/v2/account/createReferralForUser'

async function open(props: object, replies: Record<string, unknown>) {
  // The wildcard answers all requests that a test doesn't name.
  const asked = answerRequests({ '*': {}, ...replies })
  const store = createStore()
  store.state.userInfo.profileURL = 'anca'
  await mountApp(ShareProfilePopup, { props: { modelValue: true, ...props }, store })
  // Clicks the first match and does nothing if there is none, so a wrong text shows up only in the
  // expectations that follow.
  const choose = async (text: string) => {
    const items = [...document.querySelectorAll<HTMLElement>('.q-item, .pemix-modal__footer .q-btn')]
    items.find((item) => item.textContent?.includes(text))?.click()
    await flushPromises()
  }
  return { asked, choose }
}

const texts = () => [...document.querySelectorAll('.q-item')].map((item) => item.textContent)
const fields = () => [...document.querySelectorAll<HTMLInputElement>('.pemix-modal :is(input, textarea)')]

it('offers specialists more ways to share than clients', async () => {
  await open({ userRole: 'cust' }, {})
  expect(texts()).toHaveLength(4)
  // The first popup is still in the document and its four entries would be added to the seven of
  // the second.
  document.body.replaceChildren()
  await open({ userRole: 'prov', embedded: true }, {})
  expect(texts()).toHaveLength(7)
  expect(texts()[0]).toContain('friend')
})

// While the code is pending, the user must not be taken for somebody without a name, so no request
// for the name may appear. Once the code arrives, the link is shown in a field, and focusing it
// selects the whole text for copying by hand.
it('waits for the referral code before it copies the link, and shows it selected if copying fails', async () => {
  const code = laterReply()
  const askForName = vi.spyOn(notify, 'custom').mockReturnValue(() => {})
  const { choose } = await open({ userRole: 'cust' }, { [codeRequest]: code.reply })
  await choose('referral link')
  expect(askForName).not.toHaveBeenCalled()

  code.arrive('MAYA1')
  await flushPromises()
  const link = fields()[0]!
  expect(link.value).toMatch(/\/en\/signup\?ref=MAYA1$/)
  link.focus()
  expect([link.selectionStart, link.selectionEnd]).toEqual([0, link.value.length])
})

// An empty code is a successful reply, not a failure. It means that the profile has no name yet.
it('asks users who have no referral code to add their name', async () => {
  const askForName = vi.spyOn(notify, 'custom').mockReturnValue(() => {})
  const { choose } = await open({ userRole: 'cust' }, { [codeRequest]: '' })
  await choose('Facebook')
  expect(askForName.mock.lastCall?.[0].message).toContain('First and Last name')
})

// Without `FB` on the window, sharing would open the network's web page instead.
it('opens the social network’s own dialog if its script has been loaded', async () => {
  const ui = vi.fn()
  vi.stubGlobal('FB', { ui })
  const { choose } = await open({ userRole: 'cust' }, { [codeRequest]: 'MAYA1' })
  await choose('Facebook')
  // The stub is removed before the expectation, so that a failing test can't leave it behind for
  // others.
  vi.unstubAllGlobals()
  expect(ui.mock.lastCall?.[0]).toMatchObject({
    method: 'feed',
    link: expect.stringMatching(/signup\?ref=MAYA1$/),
  })
})

it('keeps a message until it has been sent', async () => {
  const replies = { 'POST /rest/v2/user/sendToAFriend': new Error('offline') }
  const { asked, choose } = await open({ userRole: 'prov' }, replies)
  await choose('friend')
  // The recipient comes first in the document and the message second.
  const [to, message] = fields() as [HTMLInputElement, HTMLInputElement]
  for (const [field, text] of [
    [to, 'ana@example.com'],
    [message, 'Look!'],
  ] as const) {
    field.value = text
    field.dispatchEvent(new Event('input'))
  }
  await choose('Send')
  // The request has failed, so both texts must still be there for another try.
  expect(fields().map(({ value }) => value)).toEqual(['ana@example.com', 'Look!'])
  // The profile's address comes from the store, not from a field.
  expect(asked.at(-1)?.body).toEqual({ to: 'ana@example.com', message: 'Look!', profileURL: 'anca' })
})
