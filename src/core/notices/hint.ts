import { notify, type Dismiss, type NotifyOptions } from './notify'

let dismiss: Dismiss | undefined

const show = (kind: 'info' | 'notice' | 'error') => (options: NotifyOptions) => {
  hint.clear()
  dismiss = notify[kind](options)
}

/** Tells why a try failed. Clear it with the next step: an old fault confuses, and may lie over what is needed next. */
export const hint = {
  info: show('info'),
  notice: show('notice'),
  error: show('error'),
  clear() {
    dismiss?.()
    dismiss = undefined
  },
}
