/*
 * Types "072" before the app takes over, and "1" after the field was emptied. The noting script is
 * cut out of the server's own template, so the test also covers how the two fit together.
 */
import { createHead } from '@unhead/vue/server'
import { expect, it } from 'vitest'
import { createTemplate } from '../server/template'
import { takeOverEarlyActs } from './earlyActs'

it('joins a key to what was typed, when its field has just come to life', () => {
  const fillTemplate = createTemplate('<html><head></head><body><div id="app"></div></body></html>', {})
  const drawn = { html: '', head: createHead(), bodyClasses: '', sources: new Set<string>(), state: '{}' }
  const [, noteEarlyActs = ''] = /<script>(.*?)<\/script>/s.exec(fillTemplate(drawn)) ?? []
  new Function(noteEarlyActs)()

  const field = document.body.appendChild(document.createElement('input'))
  const press = (key: string) => {
    // This event comes before the value changes, so "072" is put back first and the key is added
    // to it.
    field.dispatchEvent(new Event('keydown', { bubbles: true }))
    field.value += key
    field.dispatchEvent(new Event('input', { bubbles: true }))
  }
  ;[...'072'].forEach(press)
  const early = takeOverEarlyActs()
  field.value = ''
  press('1')
  early.restoreTexts()
  early.finish()
  expect(field.value).toBe('0721')
})
