/*
 * Opens documents on a fake phone and checks under which name they are saved, which address is
 * downloaded and what the user sees when a step fails. The functions in `phone` stand in for the
 * Cordova plugins and succeed at once by default, except `request`, which never answers by itself.
 * Tests override single steps, and the setup before each test restores the defaults.
 * `openDocument` returns before the work is done, so the tests wait for a plugin call or an error
 * notice.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { config } from '@/core/config'
import { eventBus } from '@/core/eventBus'
import { notify } from '@/core/notices/notify'
import { getLocalStorage } from '@/core/storage'
import { useTexts, watchPageLoads } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { installDownloadOpener, openDocument } from './downloads'

const own = config.APP_BASE_PATH
const dataDirectory = 'file:///data/files/'
const folder = `${dataDirectory}downloads/`

type Callback = (reply?: unknown) => void
/**
 * Every fake plugin object passes its calls on to these spies, so a test can make one step fail or
 * call a recorded callback itself.
 */
const phone = {
  download: vi.fn<(source: string, target: string, success: Callback, failure: Callback) => void>(),
  open: vi.fn<(path: string, type: string, callbacks: { success: Callback; error: Callback }) => void>(),
  ask: vi.fn<(permission: string, success: Callback, failure: Callback) => void>(),
  request: vi.fn<(permissions: string[], success: Callback, failure: Callback) => void>(),
  createFolder: vi.fn<(name: string, options: object, success: Callback, failure: Callback) => void>(),
}

beforeEach(() => {
  useTexts({
    generic: { errors: { errorDownloadingFile: 'no download' }, unableToOpenFile: 'no app for {fileType}' },
  })
  // The reset also drops the calls of the test before. Otherwise, waiting until `open` has been
  // called could succeed before this test has opened anything.
  phone.download.mockReset().mockImplementation((_source, _target, success) => success())
  phone.open.mockReset().mockImplementation((_path, _type, { success }) => success())
  phone.ask.mockReset().mockImplementation((_permission, success) => success({ hasPermission: true }))
  phone.createFolder.mockReset().mockImplementation((_name, _options, success) => success())
  vi.spyOn(notify, 'error').mockReturnValue(() => {})
  // Stands for the session token. One test expects it in the download's address, and another makes
  // sure that it doesn't reach the log.
  getLocalStorage().setItem('SSOcookie', 'a secret')
  vi.stubGlobal('device', { platform: 'Android' })
  // A class, because the plugin is used with `new`. All instances share one spy, so the calls of
  // several downloads are counted together.
  vi.stubGlobal(
    'FileTransfer',
    class {
      download = phone.download
    },
  )
  vi.stubGlobal('cordova', {
    file: { dataDirectory },
    plugins: {
      permissions: { checkPermission: phone.ask, requestPermissions: phone.request },
      fileOpener2: { open: phone.open },
    },
  })
  // Any address resolves to a directory entry that can do nothing but create a folder, which is
  // the step that a test below lets fail.
  vi.stubGlobal('resolveLocalFileSystemURL', (_address: string, found: Callback) =>
    found({ getDirectory: phone.createFolder }),
  )
})

/**
 * Only a `/fileDownload` address needs this reply. For the other documents, name and type follow
 * from the path alone.
 */
const storedAs = (filename: string, mimeType = 'image/png') => answerRequests({ '*': { filename, mimeType } })

// The word in an invoice's path picks the prefix: `provToCustomer` contains `provToCust` and gives
// `p2c`. `cashOut` matches no kind, so the prefix is empty and the name begins with the space.
it.each([
  ['/rest/v2/appointment/a-1/download', 'a-1.zip', 'application/zip'],
  ['/rest/client/downloadProfile', 'profile.json', 'application/json'],
  ['/rest/v2/specialist/profile/downloadProfile', 'profile.json', 'application/json'],
  ['/rest/invoice/pemixToCust/7', 'q2c 7.pdf', 'application/pdf'],
  ['/rest/invoiceStore/provToCustomer/7', 'p2c 7.pdf', 'application/pdf'],
  ['/rest/audit/7', 'audit 7.pdf', 'application/pdf'],
  ['/rest/invoice/refund/7', 'refund 7.pdf', 'application/pdf'],
  ['/rest/invoice/cashOut/7', ' 7.pdf', 'application/pdf'],
  ['/api/e-factura/v1/invoice/info/download/7', 'e-invoice 7.pdf', 'application/pdf'],
  ['/api/medical-service/pdf/7', expect.stringMatching(/^medical-file-\d+\.pdf$/), 'application/pdf'],
  ['/rest/client/fileDownload?fileID=7', 'scan.png', 'image/png'],
])('%s is saved as "%s"', async (path, name, type) => {
  const loads = watchPageLoads()
  storedAs('scan.png')
  openDocument(own + path)
  await vi.waitFor(() => expect(phone.open).toHaveBeenCalled())
  const [saved, openedAs] = phone.open.mock.lastCall!
  expect([saved.replace(folder, ''), openedAs]).toEqual([name, type])
  const [source] = phone.download.mock.lastCall!
  expect(new URL(source).searchParams.get('explicitAuth')).toBe('a secret')
  // A document is only downloaded. A page load as well would take the user away from the current
  // screen.
  expect(loads).toEqual([])
})

// The first address has the path of an invoice, but its host isn't ours, so it opens as a page
// without the token. The `javascript:` address must appear in neither list.
it('doesn’t send the session token to other hosts, and runs no scripts', () => {
  const loads = watchPageLoads()
  openDocument('https://elsewhere.example/rest/invoice/7')
  openDocument('javascript:alert(1)')
  openDocument('/customer/invoices')
  expect(loads).toEqual(['https://elsewhere.example/rest/invoice/7', '/customer/invoices'])
  expect(phone.download).not.toHaveBeenCalled()
})

// Only the part after the last slash counts, so `../../databases/app.db` becomes `app.db` inside
// the folder. `..` is refused, and so is `letters/`, whose last part is empty.
it.each([
  ['../../databases/app.db', `${folder}app.db`],
  ['..', undefined],
  ['letters/', undefined],
])('saves a file that is named "%s" as %s', async (filename, target) => {
  storedAs(filename)
  openDocument(`${own}/rest/client/fileDownload?fileID=7`)
  if (target) await vi.waitFor(() => expect(phone.download.mock.lastCall?.[1]).toBe(target))
  else {
    await vi.waitFor(() => expect(notify.error).toHaveBeenCalledWith({ text: 'no download' }))
    // Checked only after the error notice has appeared. Right after `openDocument`, this would
    // hold even if a download were still to come.
    expect(phone.download).not.toHaveBeenCalled()
  }
})

it('opens "Factura #12.pdf" by its encoded path, because phones read the path as a URL', async () => {
  storedAs('Factura #12.pdf')
  openDocument(`${own}/rest/client/fileDownload?fileID=7`)
  await vi.waitFor(() => expect(phone.open.mock.lastCall?.[0]).toBe(`${folder}Factura%20%2312.pdf`))
})

it('saves and opens a file that the app has loaded', async () => {
  // The listener has to be in place before the event is emitted.
  installDownloadOpener()
  eventBus.emit('openFile', new Blob(['PK'], { type: 'application/zip' }), 'Invoices.zip')
  await vi.waitFor(() => expect(phone.open).toHaveBeenCalled())
  // The blob is passed to the plugin as a base64 data URL, so it takes the same way as a file from
  // the back end. The slice leaves out the two callbacks.
  expect(phone.download.mock.lastCall?.slice(0, 2)).toEqual([
    `data:application/zip;base64,${btoa('PK')}`,
    `${folder}Invoices.zip`,
  ])
})

it('asks for permission once for two downloads, because the phone only answers the latest question', async () => {
  phone.ask.mockImplementation((_permission, success) => success({ hasPermission: false }))
  // Without an implementation, the request stays open until the test answers it, so both downloads
  // are waiting at the same time.
  phone.request.mockReset()
  openDocument(`${own}/rest/audit/1`)
  openDocument(`${own}/rest/audit/2`)
  await vi.waitFor(() => expect(phone.request).toHaveBeenCalled())
  // Calls the success callback of the latest request only. If each download had asked for itself,
  // the first would never go on, and `open` would be called once instead of twice.
  phone.request.mock.lastCall![1]()
  await vi.waitFor(() => expect(phone.open).toHaveBeenCalledTimes(2))
})

// The rows hold functions instead of broken mocks, because the setup before each test resets the
// mocks. Each failure is set up inside the test and applies to one call.
it.each([
  [
    'the permission cannot be asked',
    () => phone.ask.mockImplementationOnce((_n, _s, fail) => fail()),
    'no download',
  ],
  [
    'the folder cannot be created',
    () => phone.createFolder.mockImplementationOnce((_n, _o, _s, fail) => fail({ code: 9 })),
    'no download',
  ],
  [
    'the download fails',
    () => phone.download.mockImplementationOnce((_s, _t, _ok, fail) => fail({ code: 3, source: 'a secret' })),
    'no download',
  ],
  [
    'no app opens the file',
    () => phone.open.mockImplementationOnce((_p, _t, { error }) => error({ status: 9 })),
    'no app for PNG',
  ],
])('shows an error when %s', async (_case, breakIt, text) => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  storedAs('scan.png')
  breakIt()
  openDocument(`${own}/rest/client/fileDownload?fileID=7`)
  await vi.waitFor(() => expect(notify.error).toHaveBeenCalledExactlyOnceWith({ text }))
  // The plugin's error contains the download's source, and a real source carries the session
  // token. So the whole log is searched, including nested objects.
  expect(JSON.stringify(log.mock.calls)).not.toContain('a secret')
})
