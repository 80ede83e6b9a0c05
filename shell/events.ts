import type { CordovaEvent } from '@/plugins/cordova'

export const fire = (name: CordovaEvent) => void document.dispatchEvent(new Event(name, { cancelable: true }))

/** As with Cordova, a listener for `deviceready` is called even if it is added after the event. */
function keepDeviceReady() {
  const listen = document.addEventListener.bind(document)
  let ready: Event | undefined
  listen('deviceready', (event) => (ready = event), { once: true })

  document.addEventListener = (
    name: string,
    handler: EventListenerOrEventListenerObject,
    options?: unknown,
  ) => {
    if (name !== 'deviceready' || !ready) return listen(name, handler, options as AddEventListenerOptions)
    const event = ready
    queueMicrotask(() => (typeof handler === 'function' ? handler(event) : handler.handleEvent(event)))
  }
}

/** Passes the browser's own events on to the app, under the names that Cordova gives them. */
function followBrowser() {
  document.addEventListener('visibilitychange', () => fire(document.hidden ? 'pause' : 'resume'))
  window.addEventListener('offline', () => fire('offline'))
  window.addEventListener('online', () => fire('online'))
  followKeyboard()
}

/** Browsers have no event for the on-screen keyboard, so it counts as open when the visible page shrinks. */
function followKeyboard() {
  let shown = false
  window.visualViewport?.addEventListener('resize', () => {
    const covered = window.innerHeight - (window.visualViewport?.height ?? window.innerHeight)
    if (covered > 150 && !shown) {
      window.dispatchEvent(new Event('keyboardWillShow'))
      window.dispatchEvent(new Event('keyboardDidShow'))
    }
    shown = covered > 150
  })
}

export function startEvents() {
  keepDeviceReady()
  followBrowser()
  const begin = () => {
    fire('deviceready')
    if (!navigator.onLine) fire('offline')
  }
  if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', begin, { once: true })
  else setTimeout(begin)
}
