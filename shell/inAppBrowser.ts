import { draw, element } from './screen'

type BrowserEvent = { type: string; url?: string; data?: unknown }
type Handler = (event: BrowserEvent) => void

/** The browser's own `window.open`. It is kept here, because the app replaces it with its own function. */
const openTab = window.open.bind(window)

/** Opens pages of the app in an iframe over the app. Other sites may forbid that, so they open in a new window. */
function open(address: string, target = '_self', options = '') {
  const handlers: [string, Handler][] = []
  const emit = (event: BrowserEvent) =>
    handlers.filter(([name]) => name === event.type).forEach(([, handler]) => handler(event))

  const { page, close } = openPage(address, target, options, emit)
  const pass = ({ source, data }: MessageEvent) => void (source === page() && emit({ type: 'message', data }))
  window.addEventListener('message', pass)
  handlers.push(['exit', () => window.removeEventListener('message', pass)])

  return {
    addEventListener: (name: string, handler: (event: never) => void) =>
      void handlers.push([name, handler as Handler]),
    removeEventListener(name: string, handler: Handler) {
      const place = handlers.findIndex((entry) => entry[0] === name && entry[1] === handler)
      if (place >= 0) handlers.splice(place, 1)
    },
    close,
  }
}

function openPage(given: string, target: string, options: string, emit: Handler) {
  if (target === '_system') {
    openTab(given, '_blank', 'noopener')
    return { page: () => null, close: () => {} }
  }
  const address = onOwnOrigin(new URL(given, location.href))
  const opened = address.origin === location.origin ? null : openTab(address, '_blank')
  return opened
    ? watchWindow(opened, address.href, emit)
    : openFrame(address.href, options.includes('location=yes'), emit)
}

/**
 * Changes the URL of a payment page or a document to the app's own origin, where the local server has the same pages.
 * Otherwise the page would open in a new window, and the app couldn't see where it leads.
 */
function onOwnOrigin(address: URL): URL {
  const isOurs = /(^|\.)localhost$/.test(address.hostname) && address.port === location.port
  const isWebsitePage = /^\/(\w\w)?(\/|$)/.test(address.pathname)
  return isOurs && !isWebsitePage
    ? new URL(address.pathname + address.search + address.hash, location.origin)
    : address
}

function openFrame(address: string, showsAddress: boolean, emit: Handler) {
  const frame = element('iframe', { src: address, title: address })
  const addressBar = element('output', { hidden: !showsAddress }, address)
  const dialog = draw(
    element(
      'dialog',
      { className: 'browser' },
      element('footer', {}, addressBar, element('button', { onclick: () => dialog.close() }, 'Close')),
      frame,
    ),
  )
  function tellLoad() {
    addressBar.value = currentAddress(frame)
    emit({ type: 'loadstart', url: addressBar.value })
  }
  frame.addEventListener('loadstart', tellLoad)
  // Pages of the app report `loadstart` themselves, through `announceLoad`. For other pages, it is reported here.
  frame.onload = () => void (hasShell(frame) || tellLoad())
  // As on a phone, the back button closes this window, and the app below doesn't get the event.
  function takeBack(event: Event) {
    event.stopPropagation()
    dialog.close()
  }
  window.addEventListener('backbutton', takeBack, true)
  dialog.onclose = () => {
    window.removeEventListener('backbutton', takeBack, true)
    dialog.remove()
    emit({ type: 'exit' })
  }
  dialog.showModal()

  function close() {
    // The frame is removed at once: the dialog's `close` event comes later, and the page would run until then.
    frame.remove()
    dialog.close()
  }
  return { page: () => frame.contentWindow, close }
}

/** If this page is in an iframe, this tells the app around the iframe that the page has started to load. */
export const announceLoad = () => window.frameElement?.dispatchEvent(new Event('loadstart'))

function hasShell(frame: HTMLIFrameElement): boolean {
  return !!frame.contentDocument?.defaultView?.cordova
}

/** When the iframe shows another site, the browser hides the URL. Then the URL that was opened first is returned. */
function currentAddress(frame: HTMLIFrameElement): string {
  try {
    return frame.contentWindow?.location.href ?? frame.src
  } catch {
    return frame.src
  }
}

function watchWindow(opened: Window, address: string, emit: Handler) {
  setTimeout(() => emit({ type: 'loadstart', url: address }))
  const watch = setInterval(() => {
    if (!opened.closed) return
    clearInterval(watch)
    emit({ type: 'exit' })
  }, 300)
  return { page: () => opened, close: () => opened.close() }
}

export const inAppBrowser: Cordova['InAppBrowser'] = { open }
