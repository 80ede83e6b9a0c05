import { isWebAddress } from '@/core/requests/addresses'
import { cleanUrl } from '@/core/navigation/cleanUrl'
import { notify } from '@/core/notices/notify'
import { getI18n } from '@/core/sharedInstances'
import { openBrowserWindow } from '@/plugins/inAppBrowser'

/** A message to the app from one of the back end's pages. */
interface PageMessage {
  /** A message with the name "canClose" asks the app to close the page. */
  name?: string
  translationKey?: string
  titleTranslationKey?: string
  /** The kind of notice to show, such as "success". */
  type?: string
}

/** Shows a web page over the app. The page can send messages that close it or make the app show a notice. */
export function openInAppBrowser(url: string): void {
  if (!isWebAddress(url)) return
  const browser = openBrowserWindow(cleanUrl(url))
  browser.addEventListener('message', ({ data }) => {
    const message = (data ?? {}) as PageMessage
    if (message.name === 'canClose') browser.close()
    if (message.translationKey) showNotice(message)
  })
}

function showNotice({ translationKey = '', titleTranslationKey, type = 'info' }: PageMessage): void {
  const { t } = getI18n()
  const kind = Object.hasOwn(notify, type) ? (type as keyof typeof notify) : 'info'
  notify[kind]({ title: titleTranslationKey && t(titleTranslationKey), text: t(translationKey) })
}
