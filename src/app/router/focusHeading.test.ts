/*
 * Checks when `focusHeading` moves the focus and when it leaves it alone. The routes render
 * nothing; instead, `router.push` starts the search for a heading, and `showPage` then plays the
 * part of the page that draws itself.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { createMemoryHistory, createRouter, type Router } from 'vue-router'
import { focusHeading } from './focusHeading'

let router: Router

const focused = () => document.activeElement!.textContent
const focusButton = (text: string) =>
  [...document.querySelectorAll('button')].find((button) => button.textContent === text)!.focus()

async function showPage(html: string) {
  document.querySelector('main')!.innerHTML = html
  // Mutation observers report in a microtask, so the hook has reacted by the time this resolves.
  await flushPromises()
}

beforeEach(async () => {
  document.body.innerHTML = '<div id="app"><button>Menu</button><main></main></div>'
  router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/:path(.*)*', component: { render: () => null } }],
  })
  router.afterEach(focusHeading)
  await router.push('/home')
  await showPage('<h1>Home</h1><button>Tab</button>')
  // Comes last, since a search left running by an earlier test may focus the new heading first.
  // "Menu" lies outside `main`, so it doesn't count as focus placed by the page.
  focusButton('Menu')
})

it('focuses the heading of a new page as soon as it appears', async () => {
  await router.push('/journal')
  // There is no heading yet, so the search goes on.
  await showPage('Loading')
  expect(focused()).toBe('Menu')
  await showPage('<h1>Journal</h1>')
  expect(focused()).toBe('Journal')
})

it('leaves the focus on a tab while the heading stays the same', async () => {
  focusButton('Tab')
  await router.push('/home/tab')
  document.querySelector('main')!.append('Its rows')
  await flushPromises()
  expect(focused()).toBe('Tab')
})

it('leaves the focus where the new page has placed it', async () => {
  await router.push('/chat')
  // Not awaited yet, so that "Send" gets the focus before the observer reports the new heading.
  const drawn = showPage('<h1>Chat</h1><button>Send</button>')
  focusButton('Send')
  await drawn
  expect(focused()).toBe('Send')
})

it('leaves the focus alone once the user has pressed a key', async () => {
  await router.push('/journal')
  window.dispatchEvent(new Event('keydown'))
  await showPage('<h1>Journal</h1>')
  expect(focused()).toBe('Menu')
})

it('skips the heading of a hidden list behind the page', async () => {
  await router.push('/chat')
  // The heading inherits `visibility` from the `div`, which the computed style reveals.
  await showPage('<div style="visibility: hidden"><h1>Messages</h1></div><h1>Andrei</h1>')
  expect(focused()).toBe('Andrei')
})
