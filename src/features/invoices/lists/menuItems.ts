import { getI18n } from '@/core/sharedInstances'
import { openDocument, type DocumentKind } from '../documents'

export interface MenuItem {
  icon: string
  label: string
  run: () => unknown
}

/** A line of a menu's table. */
export type MenuEntry = [isOffered: unknown, labelKey: string, icon: string, run: () => unknown]

/** Those that are offered, in their order. */
export const offered = (entries: MenuEntry[]): MenuItem[] =>
  entries.flatMap(([isOffered, key, icon, run]) => (isOffered ? { icon, label: getI18n().t(key), run } : []))

/** Makes the actions that open a row's documents. */
export const documentsOf =
  ({ id }: { id: string }) =>
  (kind: DocumentKind) =>
  () =>
    openDocument(kind, id)
