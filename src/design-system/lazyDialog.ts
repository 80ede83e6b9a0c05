import { defineAsyncComponent, defineComponent, watch, type Component } from 'vue'
import { hint } from '@/core/notices/hint'
import { getI18n } from '@/core/sharedInstances'

/**
 * A dialog that is fetched when it first opens. When it can't be, the user is told, and it counts as closed: its host
 * can open it again. `closing` is the event by which it tells that it has closed.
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
