import { draw, element } from './screen'

type BrowserEvent = { type: string; url?: string; data?: unknown }
type Handler = (event: BrowserEvent) => void

/** The app puts its own function in the place of the page's. */
const openTab = window.open.bind(window)

/** Our own pages open in a frame over the app; others may refuse a frame and get a window. */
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
 * A frame can be followed on the app's own origin alone. The local server is the website's host too, and the two differ
 * only in the pages below a language: payment pages and documents are the same here.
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
  // A page without the shell doesn't announce itself, and is told of when it is there.
  frame.onload = () => void (hasShell(frame) || tellLoad())
  // A phone's Back closes the window, and the app underneath doesn't hear of it.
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
    // At once: the dialog tells of its closing later, and by then the page would have begun to work.
    frame.remove()
    dialog.close()
  }
  return { page: () => frame.contentWindow, close }
}

/** A page of the app that loads in the frame says so before any of the app runs, as a phone would. */
export const announceLoad = () => window.frameElement?.dispatchEvent(new Event('loadstart'))

function hasShell(frame: HTMLIFrameElement): boolean {
  return !!frame.contentDocument?.defaultView?.cordova
}

/** A frame that has moved on to a foreign site doesn't say where it is. */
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

export const inAppBrowser: Shell['InAppBrowser'] = { open }
