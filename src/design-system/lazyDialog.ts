import { defineAsyncComponent, defineComponent, watch, type Component } from 'vue'
import { hint } from '@/core/notices/hint'
import { getI18n } from '@/core/sharedInstances'

/**
 * A dialog whose script is loaded when it first opens. If that fails, the user sees a notice and the dialog emits its
 * closing event, so that the parent can open it again. `closing` is the name of that event.
 */
export const lazyDialog = <Dialog extends Component>(
  loader: () => Promise<{ default: Dialog }>,
  closing = 'update:modelValue',
): Dialog => defineAsyncComponent<Dialog>({ loader, errorComponent: lostDialog(closing) })

const lostDialog = (closing: string) =>
  defineComponent({
    inheritAttrs: false,
    props: { modelValue: { type: Boolean, default: true } },
    emits: [closing],
    setup(props, { emit }) {
      watch(
        () => props.modelValue,
        (isOpen) => {
          if (!isOpen) return
          hint.error({ title: getI18n().t('generic.serverError') })
          emit(closing, false)
        },
        { immediate: true },
      )
      return () => null
    },
  })
