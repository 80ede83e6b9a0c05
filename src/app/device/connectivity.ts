import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { getI18n, getStore, hasStore } from '@/core/sharedInstances'
import { exitApp } from '@/plugins/device'
import { onCordovaEvent } from '@/plugins/cordova'

/**
 * Tells the user when the phone goes offline. If it is still offline when the user closes the alert, the app closes. It
 * stays open if typed text, an unsent message or a questionnaire's answers would be lost.
 */
export function watchConnectivity(): void {
  const { t } = getI18n()
  let isOnline = true

  // The fields and dialogs in which the user has typed. While one of them is open, the app doesn't close when offline.
  const typedIn = new WeakSet<Element>()
  const noteTyping = ({ target }: Event) => {
    // In a dialog, remembers the whole dialog. Its next step may remove the field before the text is saved.
    if (target instanceof Element) typedIn.add(target.closest('.q-dialog') ?? target)
  }
  document.addEventListener('input', noteTyping, true)
  const hasWork = () =>
    [...document.querySelectorAll('*')].some((element) => typedIn.has(element)) ||
    (hasStore() && getStore().getters['messages/needsOpenApp']) ||
    !!document.querySelector('.wizard-page')

  onCordovaEvent('online', () => (isOnline = true))
  onCordovaEvent('offline', () => {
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
