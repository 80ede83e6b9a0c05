import { config } from '@/core/config'

export interface AppDocument {
  address: string
  /** The name under which the phone saves the document. */
  name: string
  mimeType: string
}

/** A file whose name and type only the back end knows. */
export interface StoredFile {
  fileId: string
}

const PDF = 'application/pdf'

/** An invoice's file name begins with its kind, which is recognised by a word in the invoice's path. */
const invoiceKinds: [kind: string, word: RegExp][] = [
  ['q2c', /pemixToCust/],
  ['p2c', /provToCust/],
  ['audit', /audit/],
  ['refund', /invoice\/refund/],
]

/** Returns the document to which one of our own URLs leads. Undefined if the URL leads to a page. */
export function documentAt(url: URL): AppDocument | StoredFile | undefined {
  const { href: address, pathname: path } = url
  if (path.includes('/fileDownload')) return { fileId: url.searchParams.get('fileID') ?? '' }

  const [, appointment] = /\/rest\/v2\/appointment\/(.+)\/download/.exec(path) ?? []
  if (appointment) return { address, name: `${appointment}.zip`, mimeType: 'application/zip' }

  if (path.endsWith('/downloadProfile'))
    return { address, name: 'profile.json', mimeType: 'application/json' }

  if (/\/rest\/(invoiceStore|invoice|audit)\//.test(path)) {
    const kind = invoiceKinds.find(([, word]) => word.test(path))?.[0] ?? ''
    return { address, name: `${kind} ${path.split('/').pop()}.pdf`, mimeType: PDF }
  }
  if (path.includes(`${config.MODULE_PATHS.E_INVOICE}/invoice/info/download/`)) {
    return { address, name: `e-invoice ${path.split('/').pop()}.pdf`, mimeType: PDF }
  }
  if (path.includes(`${config.MODULE_PATHS.MEDICAL_SERVICE}/pdf/`)) {
    return { address, name: `medical-file-${Date.now()}.pdf`, mimeType: PDF }
  }
}

/** Keeps only the last part of a file's name, so that it can't be saved outside the download folder. */
export function safeFileName(name: string): string {
  const last = name.split(/[/\\]/).pop() ?? ''
  if (['', '.', '..'].includes(last.trim())) throw new Error('The file has no usable name')
  return last
}
