/*
 * Mounts a small component that uses `useDraft`, types into its field, and mounts it again to see
 * which text returns. A page that the phone has closed is imitated by never unmounting the first
 * one, because unmounting removes the draft. Drafts pass from one page to the next through browser
 * storage, so both storages are emptied before each test.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { ref } from 'vue'
import { createStore } from '@/store'
import { mountApp } from '../../tests/support/mountApp'
import { getDraft, setDraft, useDraft } from './drafts'

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
})

/** Shows a field that holds `text`, to the user with this id. The id may be loaded after the field is shown. */
async function show(text = '', { user = 'maya', name = 'note 1', isLate = false } = {}) {
  const field = ref(text)
  const store = createStore()
  const signIn = () => store.commit('userInfo/updateUserUUID', user)
  if (!isLate) signIn()
  const page = await mountApp({ setup: () => useDraft(name, field), render: () => null }, { store })
  // The draft can't be found at mounting, as its writer isn't known yet. The watcher on the user's
  // id has to restore it.
  if (isLate) signIn()
  // The draft is written by a watcher, which runs only after the change, so the caller has to
  // wait.
  const write = (typed: string) => ((field.value = typed), flushPromises())
  await flushPromises()
  return { field, write, close: () => page.unmount() }
}

// The columns are the first text, what is typed, the stored text at the return, options for
// `show`, and the expected text. A draft returns if the field is empty or still holds the text
// from before the change. So `Newer` wins over a draft that began from `Old`. The 100,001
// characters are just over the limit for storing.
it.each([
  ['an empty field', '', 'New', '', {}, 'New'],
  ['a field whose user’s id loads late', '', 'New', '', { isLate: true }, 'New'],
  ['a field with the same stored text', 'Old', 'New', 'Old', {}, 'New'],
  ['a field that was emptied', 'Old', '', 'Old', {}, ''],
  ['a field whose text was deleted on another device', 'Old', 'New', '', {}, 'New'],
  ['a field whose text was changed on another device', 'Old', 'New', 'Newer', {}, 'Newer'],
  ['a field with a picture, which takes too long to store,', '', 'x'.repeat(100_001), '', {}, ''],
  ['the same field of another user', '', 'New', '', { user: 'dan' }, ''],
  ['the same field of a visitor', '', 'New', '', { user: '' }, ''],
  ['the field of another record', '', 'New', '', { name: 'note 2' }, ''],
])(
  'after the phone has closed the page, %s holds the right text',
  async (_, old, typed, now, next, found) => {
    const { write } = await show(old)
    await write(typed)
    const { field } = await show(now, next)
    expect(field.value).toBe(found)
  },
)

it('stores no text of a visitor, and none of a field that was closed', async () => {
  const { write } = await show('', { user: '' })
  await write('A visitor’s')
  const note = await show()
  await note.write('Given up')
  // Unmounting counts as giving up the text, so the draft goes.
  note.close()
  expect(JSON.stringify([localStorage, sessionStorage])).not.toMatch(/visitor|Given up/)
})

it('keeps what is written after a save, or after the text was changed on another device', async () => {
  const { write } = await show('Old')
  await write('Saved')
  // An empty text equals the default `before`, so this removes the draft, as after a save. The
  // next change then starts a draft whose `before` is `Saved`.
  setDraft('note 1', '')
  await write('Saved, continued')
  expect((await show('Saved')).field.value).toBe('Saved, continued')

  // The draft began from `Saved`, so a field with `Newer` drops it at mounting. What is typed next
  // is stored with `Newer` as its `before`, and therefore returns.
  await (await show('Newer')).write('Newer, continued')
  expect((await show('Newer')).field.value).toBe('Newer, continued')
  expect(getDraft('note 1')).toBe('Newer, continued')
})
