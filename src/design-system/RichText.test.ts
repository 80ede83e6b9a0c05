// @vitest-environment jsdom
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { openOutsideApp } from '@/plugins/inAppBrowser'
import RichText from './RichText.vue'

vi.mock('@/plugins/inAppBrowser')

it.each([
  ['https://other.example/a', true],
  ['/customer/journal', false],
  ['tel:112', false],
])('a link to %s leaves the app where it is: %s', (address, isOutside) => {
  vi.mocked(openOutsideApp).mockClear()
  const text = mount(RichText, { props: { html: `<a href="${address}"><b>there</b></a>` } })
  const click = new MouseEvent('click', { bubbles: true, cancelable: true })
  text.get('b').element.dispatchEvent(click)
  expect(click.defaultPrevented).toBe(isOutside)
  expect(vi.mocked(openOutsideApp).mock.lastCall).toEqual(isOutside ? [address] : undefined)
})
