import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { getI18n, getStore, hasStore } from '@/core/sharedInstances'
import { exitApp } from '@/plugins/device'
import { onShellEvent } from '@/plugins/shell'

/**
 * Says when the phone goes offline, and closes the app if it still is once the user has read that; not while what the
 * user has typed, a message that hasn't been sent, or the answers to a questionnaire would be lost with it.
 */
export function watchConnectivity(): void {
  const { t } = getI18n()
  let isOnline = true

  // A dialog keeps its texts also while their section is out of sight.
  let typedIn: Element | undefined
  const noteTyping = ({ target }: Event) => {
    if (target instanceof Element) typedIn = target.closest('.q-dialog') ?? target
  }
  document.addEventListener('input', noteTyping, true)
  const hasWork = () =>
    !!typedIn?.isConnected ||
    (hasStore() && getStore().getters['messages/hasUnsent']) ||
    !!document.querySelector('.wizard-page')

  onShellEvent('online', () => (isOnline = true))
  onShellEvent('offline', () => {
    isOnline = false
    showNativeDialog({
      title: t('generic.noInternetConnectionTitle'),
      message: t('generic.noInternetConnection'),
      buttons: t('generic.ok'),
      onDismiss: () => {
        if (!isOnline && !hasWork()) exitApp()
      },
    })
  })
}
