import { notify, type Dismiss, type NotifyOptions } from './notify'

let dismiss: Dismiss | undefined

const show = (kind: 'info' | 'notice' | 'error') => (options: NotifyOptions) => {
  hint.clear()
  dismiss = notify[kind](options)
}

/**
 * Shows a notice that explains why an action failed. There is only one at a time. Call `clear` at the user's next step,
 * because an old notice confuses and may cover what the user needs next.
 */
export const hint = {
  info: show('info'),
  notice: show('notice'),
  error: show('error'),
  clear() {
    dismiss?.()
    dismiss = undefined
  },
}
