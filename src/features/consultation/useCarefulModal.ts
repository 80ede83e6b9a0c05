import { ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useUnsavedWords } from '@/core/navigation/useUnsavedWords'
import { askConfirmation } from '@/core/notices/confirmation'
import type { ModalResult } from '@/design-system/controls/QPemixModal.vue'

/** For a modal that is open as soon as it is added: its cross closes it, a click outside asks first, Esc does nothing. */
export function useCarefulModal(hasChanges: () => boolean, actions: Record<string, () => unknown>) {
  const { t } = useI18n()
  const isShown = ref(true)
  const close = () => (isShown.value = false)
  useUnsavedWords(() => isShown.value && hasChanges())

  async function closeUnlessKept() {
    const question = t('videoConf.medicalInfo.confirmCloseWithoutSaving')
    if (!hasChanges() || (await askConfirmation(question, { yesOrNo: true }))) close()
  }

  const handlers: typeof actions = { action_close: close, action_backdrop: closeUnlessKept, ...actions }

  function onAction({ detailed }: ModalResult) {
    // The buttons stay within reach while the modal slides away.
    if (isShown.value) handlers[detailed]?.()
  }

  return { isShown, close, onAction }
}
