/*
 * Tests the list of memberships against the local back end, mostly when requests fail. `open`
 * mounts the list and waits for its one stored entry, then `saveName` fills in and saves the
 * dialog. The tests replace the replies only after `open`, so the first load succeeds and isn't
 * among the recorded requests.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { askConfirmation } from '@/core/notices/confirmation'
import { notify } from '@/core/notices/notify'
import type { ProfileTab } from '@/features/profileTabs'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import QualificationList from './QualificationList.vue'

vi.mock('@/core/notices/confirmation')
const { answer, signIn } = useLocalBackend()
const path = '/rest/v2/specWizard/memberships'
/**
 * Searches the whole document, since the dialog isn't looked for inside the mounted tab.
 */
const page = () => new DOMWrapper(document.body)

async function open() {
  await signIn('specialist')
  const tab = await mountApp(QualificationList, { props: { kindName: 'memberships' } })
  await vi.waitFor(() => expect(tab.text()).toContain('Society of Clinical Medicine'))
  return tab
}

async function saveName(name: string) {
  await (await vi.waitFor(() => page().get('input[aria-label="Name"]'))).setValue(name)
  const button = page().get('[data-tst-field="SAVE"]')
  // Clicks twice without waiting in between, so that each save also checks that a double click
  // stores one entry only.
  await Promise.all([button.trigger('click'), button.trigger('click')])
}

it('stores a new entry once, and closes its dialog even if the list can’t be loaded again', async () => {
  const tab = await open()
  const asked = answerRequests(
    { [`GET ${path}`]: vi.fn().mockReturnValueOnce(new TypeError('offline')) },
    answer,
  )
  ;(tab.vm as unknown as ProfileTab).emit('addNew')
  await saveName('Sleep Society')
  await vi.waitFor(() => expect(page().find('.pemix-modal').exists()).toBe(false))
  // One POST in spite of two clicks, then the failed reload, which has no body. The id of -1 marks
  // the entry as new.
  expect(asked.map(({ body }) => body)).toEqual([
    { edited: [{ id: -1, denumire: 'Sleep Society' }], deleted: [] },
    undefined,
  ])

  // The retry button loads the list again, which now holds the old and the new entry.
  await tab.get('[role="alert"] button').trigger('click')
  await vi.waitFor(() => expect(tab.findAll('article')).toHaveLength(2))
})

it('stores a new entry once, though the reply to its first save was lost', async () => {
  const tab = await open()
  const losses = [new TypeError('offline')]
  answerRequests({}, async (request) => {
    const reply = await answer(request)
    // Thrown only after the back end has answered, so the entry is stored although the page sees a
    // failure.
    if (request.method === 'POST' && losses.length) throw losses.pop()
    return reply
  })
  ;(tab.vm as unknown as ProfileTab).emit('addNew')
  await saveName('Sleep Society')
  await vi.waitFor(() => expect(losses).toEqual([]))
  await flushPromises()
  // The dialog is still open after the failure. Saving the same words again must find the stored
  // entry: two cards at the end, not three.
  await saveName('Sleep Society')
  await vi.waitFor(() => expect(page().find('.pemix-modal').exists()).toBe(false))
  await vi.waitFor(() => expect(tab.findAll('article')).toHaveLength(2))
})

it('changes a card only when the change is stored', async () => {
  const tab = await open()
  // `notify.success` returns a function that dismisses its notice, and this one records when that
  // happens.
  const dismissSuccess = vi.fn()
  vi.spyOn(notify, 'success').mockReturnValue(dismissSuccess)
  const list = tab.getComponent({ name: 'EntryList' })
  const [entry] = list.props('entries')
  const asked = answerRequests(
    { [`POST ${path}`]: vi.fn().mockReturnValueOnce(new TypeError('offline')) },
    answer,
  )

  list.vm.$emit('edit', entry)
  await saveName('Renamed')
  await flushPromises()
  // The first POST fails, so the card must still show the old name while the dialog stays open for
  // another try.
  expect(tab.get('article').text()).toContain('Society')
  await saveName('Renamed')
  await vi.waitFor(() => expect(tab.get('article').text()).toContain('Renamed'))

  vi.mocked(askConfirmation).mockResolvedValue(true)
  list.vm.$emit('delete', entry)
  await vi.waitFor(() => expect(tab.text()).toContain('Start adding your Membership now'))
  // The last request is the deletion itself: the card is removed without loading the list again.
  expect(asked.at(-1)?.body).toEqual({ edited: [], deleted: [1] })
  expect(dismissSuccess, 'dismisses the notice of the previous change').toHaveBeenCalledOnce()
})
