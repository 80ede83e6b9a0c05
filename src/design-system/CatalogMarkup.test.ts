/*
 * Mounts the component with a message whose own `<b>` must stay an element, while the `<i>` in the
 * inserted name must come out as visible text.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useTexts } from '../../tests/support/core'
import CatalogMarkup from './CatalogMarkup.vue'

it('keeps the markup of a translated text, and escapes the values inserted into it', () => {
  const i18n = useTexts({ hello: '<b>Hello</b> {name}' })
  const wrapper = mount(CatalogMarkup, {
    props: { path: 'hello', values: { name: '<i>Ana</i>' } },
    global: { plugins: [i18n] },
  })
  expect(wrapper.element.innerHTML).toBe('<b>Hello</b> &lt;i&gt;Ana&lt;/i&gt;')
})
