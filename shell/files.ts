import { element } from './screen'

/** The phone's own folder lasts as long as the page here. */
const saved = new Map<string, Blob>()

const failures = { connection: { code: 3 }, noApp: { status: 9 } }

export const folders: Shell['file'] = {
  dataDirectory: 'file:///data/files/',
  documentsDirectory: 'file:///documents/',
}

export class FileTransfer implements InstanceType<Window['FileTransfer']> {
  download: InstanceType<Window['FileTransfer']>['download'] = (source, target, success, failure) => {
    fetch(source)
      .then(async (reply) => {
        if (!reply.ok) throw new Error(`Status ${reply.status}`)
        saved.set(decodeURIComponent(target), await reply.blob())
      })
      .then(success, () => failure(failures.connection))
  }
}

/** The browser keeps the file with the person's other downloads. */
export const fileOpener: Shell['plugins']['fileOpener2'] = {
  open(path, mimeType, { success, error }) {
    const file = saved.get(path)
    if (!file) return error(failures.noApp)
    const href = URL.createObjectURL(file.slice(0, file.size, mimeType))
    element('a', { href, download: path.split('/').pop() }).click()
    setTimeout(() => URL.revokeObjectURL(href), 60_000)
    success()
  },
}

/** No folder is left to find: what was saved went with its page. */
export const resolveLocalFileSystemURL: Window['resolveLocalFileSystemURL'] = (_address, _success, failure) =>
  failure({ code: 1 })

/** A browser asks by itself. */
export const permissions: Shell['plugins']['permissions'] = {
  checkPermission: (_permission, success) => success({ hasPermission: true }),
  requestPermissions: (_permissions, success) => success(),
}
