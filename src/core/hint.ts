import { notify, type Dismiss, type NotifyOptions } from './notify'

let dismiss: Dismiss | undefined

const show = (kind: 'notice' | 'error') => (options: NotifyOptions) => {
  hint.clear()
  dismiss = notify[kind](options)
}

/** Tells why a try failed. Clear it when the user tries again: beside a success an old fault confuses. */
export const hint = {
  notice: show('notice'),
  error: show('error'),
  clear() {
    dismiss?.()
    dismiss = undefined
  },
}
