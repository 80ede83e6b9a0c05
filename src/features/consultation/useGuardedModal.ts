import { ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { askConfirmation } from '@/core/notices/confirmation'
import { useSending } from '@/core/requests/useSending'
import type { ModalResult } from '@/design-system/controls/QPemixModal.vue'

/**
 * Controls a modal that opens when it is rendered. The close button closes it at once, a click outside asks before
 * changes are lost, and Esc does nothing. While `send` runs, it can't be closed, so that the changes aren't lost if the
 * save fails.
 */
export function useGuardedModal(hasChanges: () => boolean, actions: Record<string, () => unknown>) {
  const { t } = useI18n()
  const isShown = ref(true)
  const close = () => (isShown.value = false)
  const { isSending, send } = useSending()
  useUnsavedChanges(() => isShown.value && hasChanges())

  async function closeUnlessKept() {
    const question = t('videoConf.medicalInfo.confirmCloseWithoutSaving')
    if (!hasChanges() || (await askConfirmation(question, { yesOrNo: true }))) close()
  }

  const handlers: typeof actions = { action_close: close, action_backdrop: closeUnlessKept, ...actions }

  function onAction({ detailed }: ModalResult) {
    // While the modal slides away, its buttons can still be tapped. They do nothing then.
    if (isShown.value && !isSending.value) handlers[detailed]?.()
  }

  return { isShown, isSending, send, close, onAction }
}
