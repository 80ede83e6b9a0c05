/*
 * Runs the journal's composable against a small imitation of the server, whose lists and replies
 * each test controls. The cases centre on lost replies: a save or a deletion may have worked
 * although the request failed, and the list must still match what is stored.
 */
import { expect, it, vi } from 'vitest'
import { askConfirmation } from '@/core/notices/confirmation'
import type { JournalNote } from '@/types/clientProfile'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import { useJournal } from './useJournal'

// Replaces the dialog, so that a test can answer it at once.
vi.mock('@/core/notices/confirmation')

/**
 * Runs the composable in the setup of a component that renders nothing, and waits for the first
 * load, which takes the first list of a test.
 */
async function openJournal() {
  let journal!: ReturnType<typeof useJournal>
  await mountApp({ setup: () => void (journal = useJournal()), render: () => null })
  await vi.waitFor(() => expect(journal.load.status).toBe('loaded'))
  return journal
}

it('stores a new note only once if the reply to its first save was lost', async () => {
  const stored: JournalNote[] = []
  const answers = [new TypeError('No network')]
  answerRequests({
    'GET /rest/v2/journalNote/all': () => [...stored],
    'POST /rest/v2/journalNote/0': () => {
      // The note is stored before the reply is chosen, so the first save works on the server but
      // fails for the caller.
      stored.unshift({ id: stored.length + 1, date: 0, text: 'A swim' })
      // The only error is taken by the first request. Later requests return the newest note.
      return answers.pop() ?? stored[0]
    },
  })
  const journal = await openJournal()
  const ids = () => journal.notes.value.map(({ id }) => id)

  const draft = { id: 0, text: 'A swim' }
  await expect(journal.save(draft)).rejects.toThrow()
  await journal.save(draft)
  // The retry found note 1 in the list. A second request would have stored a note with the id 2.
  expect(ids()).toEqual([1])
  // This save isn't a retry. It must add a note, although another phone has stored one with the same text.
  stored.unshift({ id: 2, date: 0, text: 'A swim' })
  await journal.save(draft)
  // Note 2 is missing because a save adds just its own note and doesn't load the list again.
  expect(ids()).toEqual([3, 1])
})

const note = { id: 1, date: 0, text: 'A swim' }

it('shows changes from another device after a refresh, and keeps the notes if a refresh fails', async () => {
  // One entry each for the first load, the refresh that works and the refresh that fails.
  const lists = [[note], [{ ...note, text: 'A long swim' }], new TypeError('No network')]
  answerRequests({ 'GET /rest/v2/journalNote/all': () => lists.shift() })
  const journal = await openJournal()
  for (let time = 0; time < 2; time++) {
    await journal.refresh()
    expect([journal.load.status, journal.notes.value[0]?.text]).toEqual(['loaded', 'A long swim'])
  }
})

// Each deletion fails. `left` is what the server lists afterwards, and that alone decides whether
// the note goes.
it.each([
  ['removes a note if its deletion worked but got no reply', new TypeError('No network'), []],
  ['removes a note that an earlier try has already deleted', () => Response.json({}, { status: 400 }), []],
  ['keeps a note that is still stored after a failed deletion', new TypeError('No network'), [note]],
])('%s', async (_, reply, left) => {
  vi.mocked(askConfirmation).mockResolvedValue(true)
  const lists = [[note], left]
  answerRequests({
    'GET /rest/v2/journalNote/all': () => lists.shift(),
    'DELETE /rest/v2/journalNote/1': reply,
  })
  const journal = await openJournal()
  await journal.remove(note)
  expect(journal.notes.value).toEqual(left)
})
