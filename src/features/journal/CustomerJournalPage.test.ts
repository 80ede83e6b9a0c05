import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import CustomerJournalPage from './CustomerJournalPage.vue'
import NoteCard from './NoteCard.vue'

// Quasar's editor calls `execCommand`, which the DOM of the tests lacks.
document.execCommand = () => true

const notes = [
  { id: 2, date: 0, text: 'A walk' },
  { id: 1, date: 0, text: 'A swim' },
]

/**
 * Opens the journal with two notes. When these are loaded again, the reply only arrives with `editors(reply)`, which
 * returns the texts in the open editors. With `editors(reply, 1)`, the second such request gets its reply.
 */
async function openJournal() {
  const requests = [laterReply(), laterReply()]
  const replies = [notes, ...requests.map(({ reply }) => reply())]
  answerRequests({ 'GET /rest/v2/journalNote/all': () => replies.shift() })
  const page = await mountApp(CustomerJournalPage)
  await vi.waitFor(() => expect(page.findAllComponents(NoteCard)).toHaveLength(2))
  return {
    edit: (place: number) => page.findAllComponents(NoteCard)[place]!.vm.$emit('edit'),
    add: () => page.get('.page-head button').trigger('click'),
    async editors(reply: unknown, request = 0) {
      requests[request]!.arrive(reply)
      // The editor's script is loaded only when a note is opened.
      await import('./NoteDialog.vue')
      await flushPromises()
      return new DOMWrapper(document.body).findAll('.q-editor__content').map((editor) => editor.text())
    },
  }
}

it.each([
  [
    'with the words that were added on another device',
    [notes[0], { ...notes[1], text: 'A long swim' }],
    ['A long swim'],
  ],
  ['as it is listed, if the notes can’t be loaded again', new TypeError('No network'), ['A swim']],
  ['not at all, if it was deleted on another device', [notes[0]], []],
])('opens a note %s', async (_, reply, texts) => {
  const journal = await openJournal()
  journal.edit(1)
  expect(await journal.editors(reply)).toEqual(texts)
})

it('opens a note that was tapped twice after the first reply, and not again after the second', async () => {
  const journal = await openJournal()
  journal.edit(1)
  journal.edit(1)
  expect(await journal.editors(notes)).toEqual(['A swim'])
  const editor = document.querySelector('.q-editor')
  expect(await journal.editors(notes, 1)).toEqual(['A swim'])
  expect(document.querySelector('.q-editor')).toBe(editor)
})

it('doesn’t replace a new note with one that was chosen before and loaded slowly', async () => {
  const journal = await openJournal()
  journal.edit(0)
  await journal.add()
  expect(await journal.editors(notes)).toEqual([''])
})
