import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { getI18n } from '@/core/sharedInstances'
import { exitApp } from '@/plugins/device'
import { onShellEvent } from '@/plugins/shell'

/** Says when the phone goes offline, and closes the app if it still is once the user has read that. */
export function watchConnectivity(): void {
  const { t } = getI18n()
  let isOnline = true

  onShellEvent('online', () => (isOnline = true))
  onShellEvent('offline', () => {
    isOnline = false
    showNativeDialog({
      title: t('generic.noInternetConnectionTitle'),
      message: t('generic.noInternetConnection'),
      buttons: t('generic.ok'),
      onDismiss: () => {
        if (!isOnline) exitApp()
      },
    })
  })
}
