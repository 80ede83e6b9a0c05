import { isAndroid } from './device'
import { getCordova } from './cordova'

/** The reason why the phone couldn't save or open a file. */
export interface FileError {
  code?: number
  status?: number
}

interface Permissions {
  checkPermission(
    permission: string,
    success: (status: { hasPermission: boolean }) => void,
    failure: (error: unknown) => void,
  ): void
  requestPermissions(permissions: string[], success: () => void, failure: (error: unknown) => void): void
}

declare global {
  interface Cordova {
    /** The URLs of the folders to which the app can write. They end with "/". */
    file: { dataDirectory: string; documentsDirectory: string }
  }
  interface CordovaPlugins {
    permissions: Permissions
    fileOpener2: {
      open(
        path: string,
        mimeType: string,
        callbacks: { success(): void; error(reason: FileError): void },
      ): void
    }
  }
  interface Window {
    FileTransfer: new () => {
      download(source: string, target: string, success: () => void, failure: (error: FileError) => void): void
    }
    resolveLocalFileSystemURL(
      address: string,
      success: (folder: {
        getDirectory(
          name: string,
          options: { create: boolean },
          success: () => void,
          failure: (error: FileError) => void,
        ): void
        removeRecursively(success: () => void, failure: (error: FileError) => void): void
      }) => void,
      failure: (error: FileError) => void,
    ): void
  }
}

const STORAGE_PERMISSIONS = ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'].map(
  (name) => `android.permission.${name}`,
)

/** The folder in which the app keeps its files. */
function appFolder(): string {
  const { dataDirectory, documentsDirectory } = getCordova().file
  return isAndroid() ? dataDirectory : documentsDirectory
}

/** The folder for all downloads, so that they can be deleted together. */
const downloadFolder = () => `${appFolder()}downloads/`

/** Creates the folder for downloads if it doesn't exist, since the plugin that downloads files doesn't do so. */
const createDownloadFolder = () =>
  new Promise<void>((resolve, reject) =>
    window.resolveLocalFileSystemURL(
      appFolder(),
      (folder) => folder.getDirectory('downloads', { create: true }, resolve, reject),
      reject,
    ),
  )

/** Downloads a file to the phone, and resolves with its path there. */
export async function saveFile(address: string, name: string): Promise<string> {
  await createDownloadFolder()
  const folder = downloadFolder()
  const target = folder + encodeURIComponent(name)
  // `openFile` reads the path as a URL, in which these three characters have a meaning of their own.
  const path = /[#%?]/.test(name) ? target : folder + name
  return new Promise((resolve, reject) =>
    new window.FileTransfer().download(address, target, () => resolve(path), reject),
  )
}

export function eraseSavedFiles(): Promise<void> {
  return new Promise((resolve, reject) =>
    window.resolveLocalFileSystemURL(
      downloadFolder(),
      (folder) => folder.removeRecursively(resolve, reject),
      // The folder doesn't exist yet, so there is nothing to delete.
      () => resolve(),
    ),
  )
}

/** Opens a downloaded file in the phone's viewer for this type. */
export function openFile(path: string, mimeType: string): Promise<void> {
  return new Promise((success, error) =>
    getCordova().plugins.fileOpener2.open(path, mimeType, { success, error }),
  )
}

export async function hasStoragePermission(): Promise<boolean> {
  const { permissions } = getCordova().plugins
  const answers = await Promise.all(
    STORAGE_PERMISSIONS.map(
      (name) =>
        new Promise<{ hasPermission: boolean }>((resolve, reject) =>
          permissions.checkPermission(name, resolve, reject),
        ),
    ),
  )
  return answers.every(({ hasPermission }) => hasPermission)
}

/** Resolves once the user has answered, whatever the answer. */
export function requestStoragePermission(): Promise<void> {
  return new Promise((resolve, reject) =>
    getCordova().plugins.permissions.requestPermissions(STORAGE_PERMISSIONS, resolve, reject),
  )
}
