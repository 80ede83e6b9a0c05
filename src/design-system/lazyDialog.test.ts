/*
 * Checks that a dialog whose script is lost closes itself with an error notice and loads on the
 * next opening, for both names of the closing event.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { defineComponent, h, ref, toHandlerKey } from 'vue'
import { notify } from '@/core/notices/notify'
import { useTexts } from '../../tests/support/core'
import { lazyDialog } from './lazyDialog'

test.each(['update:modelValue', 'dialogClosed'])(
  'a dialog that can’t be loaded shows an error, emits "%s", and can be opened again',
  async (closing) => {
    useTexts({ generic: { serverError: 'Server error' } })
    const error = vi.spyOn(notify, 'error').mockReturnValue(() => {})
    // The rejection is used up by the first opening; later calls get the component below.
    // `__esModule` makes Vue take the `default` export.
    const load = vi.fn().mockRejectedValueOnce(new TypeError('offline'))
    load.mockResolvedValue({ __esModule: true, default: defineComponent(() => () => 'Hello') })

    const isOpen = ref(true)
    const Dialog = lazyDialog(load, closing)
    // Builds the listener's name from the event's, such as `onDialogClosed` from "dialogClosed".
    const close = { [toHandlerKey(closing)]: () => (isOpen.value = false) }
    const parent = mount(() => (isOpen.value ? h(Dialog, close) : null))
    await flushPromises()
    expect(error).toHaveBeenCalledWith({ title: 'Server error' })
    expect(isOpen.value).toBe(false)

    isOpen.value = true
    await flushPromises()
    expect(parent.text()).toBe('Hello')
  },
)
