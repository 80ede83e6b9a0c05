import { createHead } from '@unhead/vue/server'
import { expect, it } from 'vitest'
import { createTemplate } from '../server/template'
import { replayEarlyInput } from './earlyInput'

it('puts the text typed before hydration in front of the text typed after it', () => {
  const fillTemplate = createTemplate('<html><head></head><body><div id="app"></div></body></html>', {})
  const rendered = { html: '', head: createHead(), bodyClasses: '', sources: new Set<string>(), state: '{}' }
  const [, noteEarlyInput = ''] = /<script>(.*?)<\/script>/s.exec(fillTemplate(rendered)) ?? []
  new Function(noteEarlyInput)()

  const field = document.body.appendChild(document.createElement('input'))
  const press = (key: string) => {
    field.dispatchEvent(new Event('keydown', { bubbles: true }))
    field.value += key
    field.dispatchEvent(new Event('input', { bubbles: true }))
  }
  ;[...'072'].forEach(press)
  const early = replayEarlyInput()
  field.value = ''
  press('1')
  early.restoreTexts()
  early.finish()
  expect(field.value).toBe('0721')
})
