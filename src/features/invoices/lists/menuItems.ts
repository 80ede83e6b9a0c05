import { getI18n } from '@/core/sharedInstances'
import { openDocument, type DocumentKind } from '../documents'

export interface MenuItem {
  icon: string
  label: string
  run: () => unknown
}

/** A possible item of a row's menu. If `isOffered` is falsy, it is left out. */
export type MenuEntry = [isOffered: unknown, labelKey: string, icon: string, run: () => unknown]

export const offered = (entries: MenuEntry[]): MenuItem[] =>
  entries.flatMap(([isOffered, key, icon, run]) => (isOffered ? { icon, label: getI18n().t(key), run } : []))

/** `documentsOf(row)('receipt')` returns a function that opens the row's receipt, for use as a menu item's action. */
export const documentsOf =
  ({ id }: { id: string }) =>
  (kind: DocumentKind) =>
  () =>
    openDocument(kind, id)
