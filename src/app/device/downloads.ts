import { isOwnAddress } from '@/core/requests/addresses'
import { apiQuery } from '@/core/requests/apiPath'
import { config } from '@/core/config'
import { eventBus } from '@/core/eventBus'
import { loadPage } from '@/core/navigation/navigation'
import { notify } from '@/core/notices/notify'
import { sessionToken } from '@/core/personalData'
import { readAsDataUrl } from '@/core/readAsDataUrl'
import { get } from '@/core/requests/services'
import { getI18n } from '@/core/sharedInstances'
import { isAndroid } from '@/plugins/device'
import {
  hasStoragePermission,
  openFile,
  requestStoragePermission,
  saveFile,
  type FileError,
} from '@/plugins/files'
import { documentAt, safeFileName, type AppDocument } from './documents'

/** Replaces `window.open`. The phone's web view can't show documents, so they are downloaded for other apps to open. */
export function installDownloadOpener(): void {
  window.open = (address = '') => {
    openDocument(String(address))
    return null
  }
  eventBus.on('openFile', (file, name) => void downloadAndOpen(() => asDocument(file, name)))
}

export function openDocument(address: string): void {
  const url = new URL(address, window.location.href)
  const found = isOwnAddress(url.href) && documentAt(url)
  if (!found) loadPage(address)
  else if ('fileId' in found) void downloadAndOpen(() => findStoredFile(found.fileId))
  else void downloadAndOpen(() => found)
}

async function findStoredFile(fileID: string): Promise<AppDocument> {
  const { filename, mimeType } = await get<{ filename: string; mimeType: string }>(
    'PEMIX',
    '/client/fileInfo',
    {
      params: { fileID },
    },
  )
  const address = `${config.APP_BASE_PATH}/rest/client/fileDownload${apiQuery({ fileID })}`
  return { address, name: filename, mimeType }
}

/** The plugin that saves files can't read a `Blob`, but it can download a data URL. */
const asDocument = async (file: Blob, name: string): Promise<AppDocument> => ({
  address: await readAsDataUrl(file),
  name,
  mimeType: file.type,
})

async function downloadAndOpen(find: () => AppDocument | Promise<AppDocument>): Promise<void> {
  const saved = await download(find)
  if (saved) await show(saved)
}

interface SavedFile {
  path: string
  name: string
  mimeType: string
}

async function download(find: () => AppDocument | Promise<AppDocument>): Promise<SavedFile | undefined> {
  let name = ''
  try {
    if (isAndroid()) await ensureStoragePermission()
    const { address, mimeType, ...found } = await find()
    name = safeFileName(found.name)
    return { name, mimeType, path: await saveFile(withToken(address), name) }
  } catch (error) {
    logFileFailure('download', name, error)
    notify.error({ text: getI18n().t('generic.errors.errorDownloadingFile') })
  }
}

async function show({ path, name, mimeType }: SavedFile): Promise<void> {
  try {
    await openFile(path, mimeType)
  } catch (error) {
    logFileFailure('open', name, error)
    const fileType = (/\.(\w+)$/.exec(name)?.[1] ?? mimeType).toUpperCase()
    notify.error({ text: getI18n().t('generic.unableToOpenFile', { fileType }) })
  }
}

/** Asks for permission to store files. Newer phones don't need it for the app's own folder, so a refusal is ignored. */
async function askForPermission(): Promise<void> {
  if (!(await hasStoragePermission())) await requestStoragePermission()
}

let question: Promise<void> | undefined

/** Downloads that start together share one question, because the phone only answers the latest one. */
const ensureStoragePermission = () => (question ??= askForPermission().finally(() => (question = undefined)))

function withToken(address: string): string {
  if (!isOwnAddress(address)) return address
  const url = new URL(address)
  url.searchParams.set('explicitAuth', sessionToken() ?? '')
  return url.href
}

/** Logs only the error's code, since the error itself contains the file's address with the session token. */
function logFileFailure(step: string, name: string, error: unknown): void {
  const { code, status } = (error ?? {}) as FileError
  console.error(`Could not ${step} the file "${name}"`, code ?? status ?? '')
}
