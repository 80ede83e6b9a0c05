import type { DeviceRecord } from '@/plugins/device'

declare const __PLATFORM__: 'android' | 'ios'

const isAndroid = __PLATFORM__ === 'android'

let id: string | undefined

export const device: DeviceRecord = {
  // A page that starts shouldn't wait for its cookies.
  get uuid() {
    return (id ??= deviceId())
  },
  platform: isAndroid ? 'Android' : 'iOS',
  model: 'Browser',
  manufacturer: navigator.vendor || 'unknown',
  version: '14',
}

/** In a cookie, since the app empties its storage at each log-out and a phone stays the same phone. */
function deviceId(): string {
  const [, known] = /(?:^|; )phone=([^;]+)/.exec(document.cookie) ?? []
  // `randomUUID` is missing on plain http, where a phone in the same network tries the app.
  const found =
    known ?? Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(16)).join('-')
  document.cookie = `phone=${found}; path=/; max-age=31536000; SameSite=Lax`
  return found
}

const closedPage = `<!doctype html><meta name="viewport" content="width=device-width">
  <title>Orvia is closed</title>
  <body style="display:grid;place-content:center;min-height:90vh;font:18px system-ui;text-align:center">
  <p>The app is closed.</p><a href="${location.origin}/">Open it again</a>`

/** No other phone lets an app close itself. The page left behind works without a network too. */
export const appControl: Navigator['app'] = isAndroid
  ? { exitApp: () => location.replace(URL.createObjectURL(new Blob([closedPage], { type: 'text/html' }))) }
  : undefined
