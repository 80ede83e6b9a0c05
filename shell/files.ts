import { element } from './screen'

/** The files that the app has saved, by path. */
const saved = new Map<string, Blob>()

/** Phones read a file's path as a URL, so "#" and "?" end it unless they are encoded. */
const pathOf = (url: string) => decodeURIComponent(new URL(url).pathname)

const failures = { connection: { code: 3 }, noApp: { status: 9 } }

export const folders: Cordova['file'] = {
  dataDirectory: 'file:///data/files/',
  documentsDirectory: 'file:///documents/',
}

export class FileTransfer implements InstanceType<Window['FileTransfer']> {
  download: InstanceType<Window['FileTransfer']>['download'] = (source, target, success, failure) => {
    fetch(source)
      .then(async (reply) => {
        if (!reply.ok) throw new Error(`Status ${reply.status}`)
        saved.set(pathOf(target), await reply.blob())
      })
      .then(success, () => failure(failures.connection))
  }
}

/** A phone shows the file in another app. The browser saves it among the user's downloads instead. */
export const fileOpener: Cordova['plugins']['fileOpener2'] = {
  open(url, mimeType, { success, error }) {
    const path = pathOf(url)
    const file = saved.get(path)
    if (!file) return error(failures.noApp)
    const href = URL.createObjectURL(file.slice(0, file.size, mimeType))
    element('a', { href, download: path.split('/').pop() }).click()
    setTimeout(() => URL.revokeObjectURL(href), 60_000)
    success()
  },
}

/** The app creates and deletes the folder for its downloads. The browser saves them elsewhere, so this does nothing. */
export const resolveLocalFileSystemURL: Window['resolveLocalFileSystemURL'] = (_address, found) =>
  found({
    getDirectory: (_name, _options, success) => success(),
    removeRecursively: (success) => success(),
  })

/** A browser needs no storage permission for downloads. If it has to ask the user, it does so by itself. */
export const permissions: Cordova['plugins']['permissions'] = {
  checkPermission: (_permission, success) => success({ hasPermission: true }),
  requestPermissions: (_permissions, success) => success(),
}
