import { Notify, Screen, type QNotifyCreateOptions } from 'quasar'
import { openWindow } from '@/core/navigation/navigation'
import { dismissOnSwipe } from './noticeSwipe'
import { getI18n } from '@/core/sharedInstances'
import { slugify } from '@/core/formats/text'

/** A button; any further field is a property of the control kit's button. */
export type NoticeAction = NonNullable<QNotifyCreateOptions['actions']>[number]

/** Notices show plain text. */
export interface NotifyOptions {
  /** The notice has one message line: `text`, else `title`, else `message`. */
  text?: string
  title?: string
  message?: string
  /** A second, smaller line; by default it tells that the notice can be swiped away. */
  caption?: string
  /** Seconds, under either name; 8 when absent. */
  hideAfter?: number
  timeout?: number
  /** Stays until the user closes it. */
  permanent?: boolean
  /** Shows how much longer it stays. */
  progress?: boolean
  /** Has no close button, and says nothing of the swipe that still takes it away. */
  unclosable?: boolean
  /** Notices with the same key show as one, with a counter; by default those with the same message and kind. */
  group?: string | number | boolean
  /** The caller's own code, added to the notice's CSS classes. */
  code?: string
  position?: QNotifyCreateOptions['position']
  color?: string
  textColor?: string
  icon?: string
  /** Buttons in place of the close button. */
  actions?: NoticeAction[]
  /** Links, each with a button of its own. */
  learnMore?: string
  details?: string
  freeMeeting?: string
  /** For `notify.custom`: the control kit's notice type. */
  type?: string
  spinner?: boolean
  closeBtn?: boolean | string
  onDismiss?: () => void
}

export type Dismiss = () => void

/** Shows a notice and returns the function that removes it. */
export const notify = {
  success: (options: NotifyOptions) => show('positive', options),
  notice: (options: NotifyOptions) => show('warning', options),
  info: (options: NotifyOptions) => show('info', options),
  error: (options: NotifyOptions) => show('negative', options),
  custom: (options: NotifyOptions) => show(options.type || 'custom', options),
}

declare global {
  interface Window {
    notify: typeof notify
    /** The dismiss function of the last notice shown with each id. */
    activeNotificationsList?: Record<string, Dismiss | undefined>
  }
}
if (!import.meta.env.SSR) window.notify = notify

export function showAccountSuspended(blocking: boolean, text = ''): void {
  notify.error({
    title: getI18n().t('generic.yourAccountIsSuspended'),
    text,
    permanent: blocking,
    unclosable: blocking,
  })
}

function show(type: string, options: NotifyOptions): Dismiss {
  const message = options.text || options.title || options.message || ''
  const id = slugify(`n-id-${options.group || message}-${type}`)
  const { code = '' } = options
  const isPale = !options.color && !options.textColor
  return present(id, {
    ...options,
    type,
    message,
    caption: options.caption || (options.unclosable ? undefined : getI18n().t('generic.slideToClose')),
    timeout: options.permanent ? 0 : 1000 * (options.hideAfter || options.timeout || 8),
    group: options.group || id,
    classes: [
      id,
      `type-${type}`,
      isPale && 'q-notification--pale',
      code.includes('PROACTIVE_SEARCH_') && 'PROACTIVE_SEARCH',
      code,
    ]
      .filter(Boolean)
      .join(' '),
    position: placeOf(options),
    ...(isPale ? { color: undefined, textColor: 'pemix-black' } : { color: options.color || type }),
    icon: options.icon,
    actions: [...(options.actions ?? closeButton(options)), ...linkButtons(options)],
    // A message may have two lines.
    attrs: { style: 'white-space: pre-line' },
  })
}

/** Only a wide screen has room for corners. Elsewhere their notices would lie under those along the same edge. */
function placeOf({ position = 'bottom' }: NotifyOptions) {
  return Screen.lt.lg ? (position.replace(/-.*/, '') as typeof position) : position
}

function closeButton({ unclosable }: NotifyOptions): NoticeAction[] {
  return unclosable ? [] : [{ icon: 'fi-rr-cross-small', 'aria-label': getI18n().t('generic.close') }]
}

function linkButtons({ learnMore, details, freeMeeting }: NotifyOptions): NoticeAction[] {
  const links = [
    ['referral.learnMore', learnMore],
    ['generic.details', details],
    ['customer.proactiveSearch.freeMeeting', freeMeeting],
  ] as const
  return links.flatMap(([key, link]) =>
    link ? [{ label: getI18n().t(key), handler: () => openWindow(link) }] : [],
  )
}

let held: (() => void)[] = []

/** Notices wait until the control kit is installed; its installation then calls this. */
export function releaseHeldNotices(): void {
  const waiting = held
  held = []
  waiting.forEach((showNow) => showNow())
}

/** For a start that is tried again: what went wrong the first time is no news afterwards. */
export function dropHeldNotices(): void {
  held = []
}

/** Takes every notice off the screen. */
export function dismissNotices(): void {
  Object.values(window.activeNotificationsList ?? {}).forEach((dismiss) => dismiss?.())
}

function present(id: string, settings: QNotifyCreateOptions): Dismiss {
  let remove: Dismiss | undefined
  let isDismissed = false
  const dismiss = () => {
    isDismissed = true
    remove?.()
  }

  const showNow = () => {
    if (isDismissed) return
    remove = Notify.create(settings)
    setTimeout(() => watchSwipes(id), 1000)
  }
  // The kit's function exists only once the kit is installed.
  if ('create' in Notify) showNow()
  else held.push(showNow)

  const active = (window.activeNotificationsList ??= {})
  active[id] = dismiss
  return dismiss
}

/** Notices with the same id share one element; a swipe dismisses the latest. */
function watchSwipes(id: string): void {
  const notice = document.querySelector<HTMLElement>(`.q-notification.${CSS.escape(id)}`)
  if (!notice) return
  dismissOnSwipe(notice, () => {
    window.activeNotificationsList?.[id]?.()
    delete window.activeNotificationsList?.[id]
  })
}
