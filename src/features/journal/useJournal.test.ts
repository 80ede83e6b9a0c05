import { expect, it, vi } from 'vitest'
import type { JournalNote } from '@/types/clientProfile'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import { useJournal } from './useJournal'

it('stores a new note once, though the answer to its first save was lost', async () => {
  const stored: JournalNote[] = []
  const answers = [new TypeError('No network')]
  answerRequests({
    'GET /rest/v2/journalNote/all': () => [...stored],
    'POST /rest/v2/journalNote/0': () => {
      stored.unshift({ id: stored.length + 1, date: 0, text: 'A swim' })
      return answers.pop() ?? stored[0]
    },
  })
  let journal!: ReturnType<typeof useJournal>
  await mountApp({ setup: () => void (journal = useJournal()), render: () => null })
  await vi.waitFor(() => expect(journal.load.face).toBe('loaded'))
  const ids = () => journal.notes.value.map(({ id }) => id)

  const draft = { id: 0, text: 'A swim' }
  await expect(journal.save(draft)).rejects.toThrow()
  await journal.save(draft)
  expect(ids()).toEqual([1])
  // The same words on another day are another note, though they were written on another phone, too.
  stored.unshift({ id: 2, date: 0, text: 'A swim' })
  await journal.save(draft)
  expect(ids()).toEqual([3, 1])
})
