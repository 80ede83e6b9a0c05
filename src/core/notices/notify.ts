import { Notify, Screen, type QNotifyCreateOptions } from 'quasar'
import { openWindow } from '@/core/navigation/navigation'
import { dismissOnSwipe } from './noticeSwipe'
import { getI18n } from '@/core/sharedInstances'
import { slugify } from '@/core/formats/text'

/** A button in a notice, with the props of Quasar's `QBtn`. */
export type NoticeAction = NonNullable<QNotifyCreateOptions['actions']>[number]

/** The options of a notice. All texts are shown as plain text, not as HTML. */
export interface NotifyOptions {
  /** The notice shows only one of `text`, `title` and `message`: the first that is set, in this order. */
  text?: string
  title?: string
  message?: string
  /** A second, smaller line. By default, it says that the notice can be swiped away. */
  caption?: string
  /** How long the notice is shown, in seconds. Both names mean the same. The default is 8. */
  hideAfter?: number
  timeout?: number
  /** Keeps the notice on the screen until the user closes it. */
  permanent?: boolean
  /** Shows a progress bar for the remaining time. */
  progress?: boolean
  /** Shows neither a close button nor the hint about swiping. A swipe still closes the notice. */
  unclosable?: boolean
  /**
   * Notices with the same `group` are shown as one, with a counter. By default, notices with the same message and type
   * are grouped.
   */
  group?: string | number | boolean
  /** A code such as "JOIN_NOTIFICATION", by which screens recognise the notice. It is also added to the CSS classes. */
  code?: string
  position?: QNotifyCreateOptions['position']
  color?: string
  textColor?: string
  icon?: string
  /** Buttons that replace the close button. */
  actions?: NoticeAction[]
  /** Adds a "Learn more" button that opens this URL. `details` and `freeMeeting` add similar buttons. */
  learnMore?: string
  details?: string
  freeMeeting?: string
  /** The notice's type in Quasar. Only used by `notify.custom`. */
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
    /** The functions that close the notices on the screen, by the notice's id. */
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
    attrs: { style: 'white-space: pre-line' },
  })
}

/**
 * Only wide screens have room for notices in the corners. On narrower screens, a notice for "top-right" is shown at
 * "top", where it doesn't overlap with other notices at the top.
 */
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

/** Shows the notices that were created before Quasar's `Notify` plugin was installed. Called after the installation. */
export function showWaitingNotices(): void {
  const waiting = held
  held = []
  waiting.forEach((showNow) => showNow())
}

/**
 * Drops the notices that wait for the `Notify` plugin. Called before the app tries to start again, since the errors of
 * the first attempt no longer matter then.
 */
export function dropWaitingNotices(): void {
  held = []
}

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
  // `Notify.create` only exists once the plugin is installed.
  if ('create' in Notify) showNow()
  else held.push(showNow)

  const active = (window.activeNotificationsList ??= {})
  active[id] = dismiss
  return dismiss
}

/** Makes a notice close when the user swipes it. */
function watchSwipes(id: string): void {
  const notice = document.querySelector<HTMLElement>(`.q-notification.${CSS.escape(id)}`)
  if (!notice) return
  dismissOnSwipe(notice, () => {
    window.activeNotificationsList?.[id]?.()
    delete window.activeNotificationsList?.[id]
  })
}
