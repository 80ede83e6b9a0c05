/*
 * Clicks a child of a link or button, with and without a modifier key, to see which clicks are
 * kept from the handler on the outer element.
 */
import { expect, it, vi } from 'vitest'
import { leaveNewTabsToBrowser } from './newTabs'

it.each([
  ['<a href="/en/blog"><b>Blog</b></a>', {}, true],
  ['<a href="/en/blog"><b>Blog</b></a>', { ctrlKey: true }, false],
  ['<a href="/en/blog"><b>Blog</b></a>', { metaKey: true }, false],
  ['<button><b>Save</b></button>', { ctrlKey: true }, true],
])('a click on %s with %j reaches the click handler: %s', (markup, keys, reaches) => {
  leaveNewTabsToBrowser()
  document.body.innerHTML = markup
  const handler = vi.fn((event: Event) => event.preventDefault())
  document.body.firstElementChild?.addEventListener('click', handler)
  const click = new MouseEvent('click', { ...keys, bubbles: true, cancelable: true })
  document.querySelector('b')?.dispatchEvent(click)
  // The handler prevents the default action, so a false `defaultPrevented` shows that the browser
  // may still follow the link itself.
  expect([handler.mock.calls.length > 0, click.defaultPrevented]).toEqual([reaches, reaches])
})
