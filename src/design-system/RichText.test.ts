// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { openOutsideApp } from '@/plugins/inAppBrowser'
import RichText from './RichText.vue'

vi.mock('@/plugins/inAppBrowser')
// As on a phone, the back end isn't where the page comes from.
vi.mock('@/core/config', () => ({ config: { APP_BASE_PATH: 'https://my.orvia.example' } }))

it.each([
  ['https://other.example/a', true],
  ['https://my.orvia.example/rest/file', false],
  ['/customer/journal', false],
  ['#notes', false],
  ['tel:112', false],
])('a link to %s leaves the app where it is: %s', (address, isOutside) => {
  vi.mocked(openOutsideApp).mockClear()
  const text = mount(RichText, { props: { html: `<a href="${address}"><b>there</b></a>` } })
  const click = new MouseEvent('click', { bubbles: true, cancelable: true })
  text.get('b').element.dispatchEvent(click)
  expect(click.defaultPrevented).toBe(isOutside)
  expect(vi.mocked(openOutsideApp).mock.lastCall).toEqual(isOutside ? [address] : undefined)
})
