import type { DeviceRecord } from '@/plugins/device'

declare const __PLATFORM__: 'android' | 'ios'

const isAndroid = __PLATFORM__ === 'android'

let id: string | undefined

export const device: DeviceRecord = {
  // The id is read only when it is needed, because reading cookies would delay the start of every page.
  get uuid() {
    return (id ??= deviceId())
  },
  platform: isAndroid ? 'Android' : 'iOS',
  model: 'Browser',
  manufacturer: navigator.vendor || 'unknown',
  version: '14',
}

/** The device id is kept in a cookie, apart from the data that the app stores and removes at a log-out. */
function deviceId(): string {
  const [, known] = /(?:^|; )phone=([^;]+)/.exec(document.cookie) ?? []
  // Browsers have no `randomUUID` on plain http, for example when a phone opens the app over the local network.
  const found =
    known ?? Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(16)).join('-')
  document.cookie = `phone=${found}; path=/; max-age=31536000; SameSite=Lax`
  return found
}

const closedPage = `<!doctype html><meta name="viewport" content="width=device-width">
  <title>Orvia is closed</title>
  <body style="display:grid;place-content:center;min-height:90vh;font:18px system-ui;text-align:center">
  <p>The app is closed.</p><a href="${location.origin}/">Open it again</a>`

/** Android apps can close themselves. The browser imitates that by showing `closedPage`. */
export const appControl: Navigator['app'] = isAndroid
  ? { exitApp: () => location.replace(URL.createObjectURL(new Blob([closedPage], { type: 'text/html' }))) }
  : undefined
