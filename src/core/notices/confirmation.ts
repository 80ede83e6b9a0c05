import { Dialog } from 'quasar'
import { getI18n } from '@/core/sharedInstances'

/**
 * Asks the user to confirm an action. Resolves with true if they choose OK or Yes. A `persistent` dialog can only be
 * closed with a button. With `isDeletion`, the OK button is red, and the other one has the focus, so that a second Enter
 * on "Delete" doesn't confirm the question. `heading` and `cancel` are translation keys.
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
    Dialog.create({
      title,
      message,
      persistent,
      noShake: !persistent,
      class: 'confirmation',
      focus: isDeletion ? 'cancel' : 'ok',
      // Screen readers read out only the dialog's name and the button that has the focus.
      'aria-label': `${title}: ${message}`,
      ok: { label: t(yesOrNo ? 'generic.yes' : 'generic.ok'), color: isDeletion ? 'negative' : 'primary' },
      cancel: { label: t(yesOrNo ? 'generic.no' : cancel), color: 'primary', outline: true },
    } as Parameters<typeof Dialog.create>[0])
      .onOk(() => resolve(true))
      .onDismiss(() => resolve(false))
  })
}
