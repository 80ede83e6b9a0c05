import { Dialog } from 'quasar'
import { getI18n } from '@/core/sharedInstances'

/** Within it, a tap beside the question is the second half of the one that has asked it. */
const doubleTapTime = 400

/**
 * Asks before something that can't be taken back; true for OK, or Yes. A persistent one wants a button pressed.
 * What deletes is confirmed in red. `heading` and `cancel` are message keys.
 */
export function askConfirmation(
  message: string,
  {
    persistent = false,
    isDeletion = false,
    yesOrNo = false,
    heading = 'generic.confirmationRequired',
    cancel = 'generic.cancel',
  } = {},
): Promise<boolean> {
  const { t } = getI18n()
  const title = t(heading)
  return new Promise((resolve) => {
    const dialog = Dialog.create({
      title,
      message,
      persistent,
      noBackdropDismiss: true,
      noShake: !persistent,
      class: 'confirmation',
      'aria-label': title,
      ok: { label: t(yesOrNo ? 'generic.yes' : 'generic.ok'), color: isDeletion ? 'negative' : 'primary' },
      cancel: { label: t(yesOrNo ? 'generic.no' : cancel), color: 'primary', outline: true },
    } as Parameters<typeof Dialog.create>[0])
      .onOk(() => resolve(true))
      .onDismiss(() => resolve(false))
    setTimeout(() => dialog.update({ noBackdropDismiss: false }), doubleTapTime)
  })
}
