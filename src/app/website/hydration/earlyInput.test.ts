/*
 * Checks that `replayEarlyInput` repeats what the page's inline script has recorded. Each case
 * takes the real script out of the template and runs it, then acts as the visitor, and calls
 * `finish` last. Both halves share `window.earlyInput`, which `replayEarlyInput` reads once, so
 * the script must run first.
 */
import { createHead } from '@unhead/vue/server'
import { expect, it } from 'vitest'
import { createTemplate } from '../server/template'
import { replayEarlyInput } from './earlyInput'

/** Runs the script with which a server-rendered page records what the visitor does. */
function recordInput(): void {
  const fillTemplate = createTemplate('<html><head></head><body><div id="app"></div></body></html>', {})
  const rendered = { html: '', head: createHead(), bodyClasses: '', sources: new Set<string>(), state: '{}' }
  // Only the recording script has a tag without attributes, so the pattern passes over the JSON
  // state. The script spans several lines, hence the `s` flag.
  const [, noteEarlyInput = ''] = /<script>(.*?)<\/script>/s.exec(fillTemplate(rendered)) ?? []
  new Function(noteEarlyInput)()
}

it('puts the text typed before hydration in front of the text typed after it', () => {
  recordInput()
  const field = document.body.appendChild(document.createElement('input'))
  const press = (key: string) => {
    field.dispatchEvent(new Event('keydown', { bubbles: true }))
    field.value += key
    field.dispatchEvent(new Event('input', { bubbles: true }))
  }
  ;[...'072'].forEach(press)
  const early = replayEarlyInput()
  // This plays the part of hydration. The keydown of "1" then restores "072" before the letter is
  // added.
  field.value = ''
  press('1')
  early.restoreTexts()
  early.finish()
  expect(field.value).toBe('0721')
})

it.each([
  ['the menu, tapped again while the page is hydrating', ['#menu', '#menu'], ['menu']],
  ['the last of two buttons', ['#menu', '#cross'], ['cross']],
  ['the cross in a field, but not the field itself', ['#cross'], ['cross']],
  ['a button that submits a form', ['#send'], ['send', 'form']],
  [
    'nothing after a tap on a link or a summary, which work without the app',
    ['#menu', 'summary'],
    ['summary'],
  ],
])('repeats once: %s', (_, [early = '', late], expected) => {
  document.body.innerHTML = `
    <button id="menu"></button>
    <label><i id="cross"></i><input id="field"></label>
    <form id="form"><button id="send"></button></form>
    <details><summary id="summary"></summary></details>`
  const handled: string[] = []
  for (const element of document.querySelectorAll('[id]'))
    for (const type of ['click', 'submit'])
      element.addEventListener(type, (event) => {
        if (event.target !== element) return
        handled.push(element.id)
        // Otherwise the repeated click on the cross would go on to the label's field. The button
        // keeps its default action, which submits the form.
        if (element.id !== 'send') event.preventDefault()
      })
  const tap = (selector: string) => document.querySelector<HTMLElement>(selector)?.click()

  recordInput()
  tap(early)
  const { finish } = replayEarlyInput()
  // The script records until `finish`, so a late tap replaces the early one or clears it.
  if (late) tap(late)
  finish()
  expect(handled).toEqual(expected)
})
