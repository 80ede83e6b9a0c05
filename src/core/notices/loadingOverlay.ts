import { Loading } from 'quasar'

let pending: ReturnType<typeof setTimeout> | undefined

/** Covers the screen while something loads, unless that takes less than a quarter of a second. */
export const loadingOverlay = {
  show(): void {
    clearTimeout(pending)
    pending = setTimeout(() => Loading.show(), 250)
  },
  /** Covers it at once, for what must not be tapped twice. */
  block(message?: string): void {
    clearTimeout(pending)
    Loading.show(
      message ? { message, boxClass: 'bg-grey-100 text-pemix-black q-mx-md', spinnerColor: 'primary' } : {},
    )
  },
  hide(): void {
    clearTimeout(pending)
    Loading.hide()
  },
}
