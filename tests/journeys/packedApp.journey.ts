/*
 * Runs the packed app in a browser, with the phone simulated around it. `serveApp` answers
 * requests with the packed files and hands the others to the tests' server. `simulatePhone`
 * receives the calls that the plugins' scripts make, and returns the results through Cordova's
 * callbacks. Both must be set up before the first page loads. The test then reads which files were
 * opened and which alerts were shown, and uses `send` to pass events to the app.
 */
import { existsSync, readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { enterCredentials, expect, test } from './support'

// The app as Cordova packs it for Android, with Cordova's own scripts and those of the plugins. Only their Java side is
// simulated.

const project = 'cordova/platforms/android'
const app = 'https://localhost'
const dataFolder = 'file:///data/files/'

/** Answers the app's requests as Android's web view does. Those to the back end go to the tests' server. */
async function serveApp(page: Page, server: string) {
  // Read from the real project, so the simulation follows its setting. Without it, only "/" gives
  // the app, and reloading "/customer" is aborted because no such file exists.
  const hasPagePaths = readFileSync(`${project}/app/src/main/res/xml/config.xml`, 'utf8').includes(
    'PagePaths',
  )
  await page.route(`${app}/**`, async (route) => {
    const { pathname, search } = new URL(route.request().url())
    const isPage = route.request().isNavigationRequest()
    const path = isPage && (pathname === '/' || hasPagePaths) ? '/index.html' : pathname
    // The first folder that has the file wins, so the app's own files come before Cordova's.
    const file = ['dist/mobile', `${project}/platform_www`].map((folder) => folder + path).find(existsSync)
    if (file) return route.fulfill({ path: file })
    if (isPage) return route.abort()
    // The reply seems to come from the app's own origin, so the browser's rules for foreign
    // origins don't apply.
    return route.fulfill({ response: await route.fetch({ url: server + pathname + search }) })
  })
}

/** Answers the plugins' scripts as their Java side does. */
async function simulatePhone(page: Page) {
  const folders = new Set([dataFolder])
  const files = new Set<string>()
  const seen = { opened: [] as string[], alerts: [] as string[] }
  /** The callbacks of events, such as "NetworkStatus.getConnectionInfo". */
  const listeners = new Map<string, string>()

  const pathOf = (url: string) => decodeURI(url).replace(`${app}/__cdvfile_files__/`, dataFolder)
  const folderAt = (path: string) => {
    // Whatever a service throws reaches the plugin's error callback, through the `catch` in
    // `callPhone`.
    if (!folders.has(path)) throw 1
    const fullPath = path.replace(dataFolder, '/')
    return { isDirectory: true, name: fullPath, fullPath, filesystemName: 'files', nativeURL: path }
  }
  // The keys are service and action joined by a dot, as `exec` below puts them together.
  const services: Record<string, (...args: never[]) => unknown> = {
    'Device.getDeviceInfo': () => ({ platform: 'Android', uuid: 'a-phone' }),
    'NetworkStatus.getConnectionInfo': () => 'wifi',
    'Notification.alert': (message: string) => void seen.alerts.push(message),
    'Permissions.checkPermission': () => ({ hasPermission: true }),
    'File.requestAllPaths': () => ({ dataDirectory: dataFolder }),
    'File.requestAllFileSystems': () => [folderAt(dataFolder)],
    'File.resolveLocalFileSystemURI': (url: string) => folderAt(pathOf(url)),
    'File.getDirectory': (parent: string, name: string) => {
      folders.add(`${pathOf(parent)}${name}/`)
      return folderAt(`${pathOf(parent)}${name}/`)
    },
    'FileTransfer.download': (_source: string, target: string) => {
      // Called only for its error: the path without the file's name must be a folder that was
      // created before.
      folderAt(pathOf(target).replace(/[^/]*$/, ''))
      files.add(pathOf(target))
      return { isFile: true }
    },
    'FileOpener2.open': (path: string) => {
      // Only a file that was downloaded before can be opened.
      if (!files.has(pathOf(path))) throw { status: 9 }
      seen.opened.push(path)
    },
  }

  // The last argument of the call, `true`, keeps the callback registered. Without it, `send`
  // couldn't use the same id for later events.
  const answer = (id: string | undefined, result: unknown, isSuccess = true) =>
    page.evaluate(
      ([id, result, isSuccess]) =>
        (window.cordova as unknown as { callbackFromNative(...args: unknown[]): void }).callbackFromNative(
          id,
          isSuccess,
          isSuccess ? 1 : 9,
          [result],
          true,
        ),
      [id, result, isSuccess] as const,
    )
  await page.exposeFunction('callPhone', async (name: string, id: string, args: string) => {
    // Stored even if no service has that name. Listeners such as the one for deep links get no
    // reply now, but `send` needs their id.
    listeners.set(name, id)
    const service = services[name]
    if (!service) return
    try {
      await answer(id, service(...(JSON.parse(args) as never[])))
    } catch (error) {
      await answer(id, error, false)
    }
  })
  // Runs before the page's scripts at every load, so the bridge is there again after a reload.
  await page.addInitScript(() => {
    // Cordova's Android script asks for the secret of its bridge with a prompt. `exec` ignores the
    // value.
    window.prompt = () => '1'
    Object.assign(window, {
      _cordovaNative: {
        // Returns nothing at once; the result comes later through the callback.
        exec: (_secret: number, service: string, action: string, id: string, args: string) =>
          void (window as never as { callPhone(...args: string[]): void }).callPhone(
            `${service}.${action}`,
            id,
            args,
          ),
      },
    })
  })
  // The spread copies references to the same two arrays, so the test also sees what is added
  // later.
  return { ...seen, send: (event: string, result: unknown) => answer(listeners.get(event), result) }
}

test('the packed app logs in, opens a document and a link, and notices that it is offline', async ({
  page,
  origin,
}) => {
  await serveApp(page, origin)
  const phone = await simulatePhone(page)
  await page.goto(app)
  await enterCredentials(page, 'client')
  await expect(page).toHaveURL(`${app}/customer`)
  await page.reload()
  await expect(page.getByRole('heading', { name: /Maya/ })).toBeVisible()

  // The text of a built-in function contains "native code". Once it doesn't, a script has replaced
  // `window.open`; before that, the call would just open a browser tab.
  await page.waitForFunction(() => !String(window.open).includes('native code'))
  await page.evaluate(() => window.open('/rest/invoice/provToCust/booked', '_blank'))
  await expect.poll(() => phone.opened).toEqual([`${dataFolder}downloads/p2c booked.pdf`])

  // Here "%2B" and "%26" stand for a plus and an ampersand inside the value. In the decoded query
  // they look like a space and a separator, so "a+b&c" can only be recovered from the full
  // address.
  const url = 'https://orvia.example/customer/journal?from=a%2Bb%26c'
  // Android decodes the path and the query.
  await phone.send('IonicDeeplinkPlugin.onDeepLink', {
    url,
    path: '/customer/journal',
    queryString: 'from=a+b&c',
  })
  await expect(page).toHaveURL(/journal/)
  expect(new URL(page.url()).searchParams.get('from')).toBe('a+b&c')

  await phone.send('NetworkStatus.getConnectionInfo', 'none')
  await expect.poll(() => phone.alerts).toEqual(['The application requires an active internet connection.'])
  // The app may still be waiting for a reply in the background, which would fail the finished test.
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})
