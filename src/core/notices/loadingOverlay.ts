import { Loading } from 'quasar'

let pending: ReturnType<typeof setTimeout> | undefined

/** Covers the screen while something loads, unless that takes less than a quarter of a second. */
export const loadingOverlay = {
  show(): void {
    clearTimeout(pending)
    pending = setTimeout(() => Loading.show(), 250)
  },
  hide(): void {
    clearTimeout(pending)
    Loading.hide()
  },
}
