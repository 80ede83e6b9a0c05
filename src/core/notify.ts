export interface NoticeAction {
  label?: string
  icon?: string
  color?: string
  handler?: () => void
  [buttonProperty: string]: unknown
}

export interface NotifyOptions {
  /** The notice has one message line: `text`, else `title`, else `message`. */
  text?: string
  title?: string
  message?: string
  /** A second, smaller line; by default it tells that the notice can be swiped away. */
  caption?: string
  /** Seconds; 8 when absent. */
  hideAfter?: number
  timeout?: number
  /** Stays until the user closes it. */
  permanent?: boolean
  /** Has no close button. */
  unclosable?: boolean
  /** Notices with the same key show as one, with a counter. */
  group?: string | number | boolean
  /** The caller's own code, added to the notice's CSS classes. */
  code?: string
  position?:
    'top-left' | 'top-right' | 'bottom-left' | 'bottom-right' | 'top' | 'bottom' | 'left' | 'right' | 'center'
  color?: string
  textColor?: string
  icon?: string
  actions?: NoticeAction[]
  /** Links, each with a button of its own. */
  learnMore?: string
  details?: string
  freeMeeting?: string
  /** For `notify.custom`: the control kit's notice type. */
  type?: string
  html?: boolean
  spinner?: boolean
  closeBtn?: boolean | string
  onDismiss?: () => void
}

export type Dismiss = () => void

const show =
  (options: NotifyOptions): Dismiss =>
  () =>
    void options

/** Shows a notice and returns the function that removes it. */
export const notify = {
  success: (options: NotifyOptions) => show(options),
  notice: (options: NotifyOptions) => show(options),
  info: (options: NotifyOptions) => show(options),
  error: (options: NotifyOptions) => show(options),
  custom: (options: NotifyOptions) => show(options),
}

/** Notices wait until the control kit is installed; its installation then calls this. */
export function releaseHeldNotices(): void {}

export function showAccountSuspended(blocking: boolean, text = ''): void {
  notify.error({ text, permanent: blocking })
}
