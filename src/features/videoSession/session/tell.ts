import { nativeToast, showNativeDialog } from '@/core/notices/nativeDialogs'
import { getI18n } from '@/core/sharedInstances'

export const videoText = (key: string) => getI18n().t(`videoConf.${key}`)

/** Shows a native toast, because the phone's video view covers the web page during a call. */
export const toast = (kind: keyof typeof nativeToast, key: string, seconds?: number) =>
  nativeToast[kind]({ text: videoText(key), hideAfter: seconds })

/** Resolves with the number of the pressed button. The first button is 1. */
export const ask = (titleKey: string, messageKey: string, buttons: string[]) =>
  new Promise<number>((onDismiss) =>
    showNativeDialog({
      type: 'confirm',
      title: videoText(titleKey),
      message: videoText(messageKey),
      buttons,
      onDismiss,
    }),
  )

/** Resolves with false if the user closes the dialog without an answer. */
export async function askYesOrNo(titleKey: string, messageKey: string): Promise<boolean> {
  const { t } = getI18n()
  return (await ask(titleKey, messageKey, [t('generic.yes'), t('generic.no')])) === 1
}
