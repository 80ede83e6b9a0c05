/*
 * Sends key presses to a small page with a field, menus and radio groups, and checks where the
 * focus ends up. The key listener sits on `document` and is added once, so it survives the page's
 * body, which is rebuilt before each test. Clicks are recorded there too, which tells selecting
 * from mere focusing.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { listenToArrowKeys } from './arrowKeys'

const page = `
  <input id="field" />
  <div class="q-transition--fade-leave-active"><p id="leaving" role="menuitem" tabindex="0"></p></div>
  <div class="menu">
    <p id="first" role="menuitem" tabindex="0"></p>
    <p id="disabled" role="menuitem" aria-disabled="true"></p>
    <p id="last" role="menuitem" tabindex="0"></p>
  </div>
  <div role="radiogroup">
    <p id="card" role="radio" tabindex="0"><b id="clicked" tabindex="-1"></b></p>
    <div role="radiogroup"><p id="visa" role="radio" tabindex="0"></p></div>
    <p id="voucher" role="radio" tabindex="-1" aria-disabled="true"></p>
    <p id="cash" role="radio" tabindex="0"></p>
    <p id="transfer" role="radio" tabindex="0"></p>
  </div>`

const onClick = vi.fn(({ target }: MouseEvent) => (target as Element).id)
beforeAll(() => {
  listenToArrowKeys()
  document.addEventListener('click', onClick)
})
beforeEach(() => void (document.body.innerHTML = page))

function press(key: string, from: string, init?: KeyboardEventInit) {
  const start = document.getElementById(from)!
  start.focus()
  start.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ...init }))
  return document.activeElement?.id
}

// The open menu has two stops, as #leaving and #disabled don't count. Down from #last gives (1 +
// 1) % 2 = 0, the first. The field is in no entry, so Up takes the last one.
it.each([
  ['ArrowDown', 'field', 'first'],
  ['ArrowUp', 'field', 'last'],
  ['ArrowDown', 'first', 'last'],
  ['ArrowDown', 'last', 'first'],
  ['ArrowRight', 'first', 'first'],
])('%s moves the focus in the open menu from #%s to #%s', (key, from, to) => {
  expect(press(key, from)).toBe(to)
  expect(onClick).not.toHaveBeenCalled()
})

// The stops are #card, #cash and #transfer, because #visa belongs to the inner group and #voucher
// is disabled. Left from #card gives (0 - 1) % 3 = -1, the last.
it.each([
  ['ArrowDown', 'card', 'cash'],
  ['ArrowRight', 'card', 'cash'],
  ['ArrowLeft', 'card', 'transfer'],
  ['ArrowUp', 'transfer', 'cash'],
])('%s selects the next radio button of the same group: #%s, then #%s', (key, from, to) => {
  expect(press(key, from)).toBe(to)
  expect(onClick).toHaveReturnedWith(to)
})

it.each(['altKey', 'ctrlKey', 'metaKey'])('leaves shortcuts with %s to the browser', (held) => {
  expect(press('ArrowLeft', 'cash', { [held]: true })).toBe('cash')
})

it('leaves the keys alone that a control has handled itself, and those after a click or a closed menu', () => {
  const field = document.getElementById('field')!
  // This listener runs before the event bubbles up to `document`, so the handler there finds the
  // default already prevented.
  field.addEventListener('keydown', (event) => event.preventDefault(), { once: true })
  expect(press('ArrowDown', 'field')).toBe('field')
  document.querySelector('.menu')!.remove()
  for (const id of ['field', 'clicked']) expect(press('ArrowDown', id)).toBe(id)
})
