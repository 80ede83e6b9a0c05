import { Loading } from 'quasar'

let pending: ReturnType<typeof setTimeout> | undefined

/** Covers the screen while something loads, unless that takes less than a moment. */
export const loadingOverlay = {
  show(patience = 250): void {
    clearTimeout(pending)
    pending = setTimeout(() => Loading.show(), patience)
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
