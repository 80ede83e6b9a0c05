import { onUnmounted } from 'vue'
import { useI18n } from 'vue-i18n'
import { loadPage } from '@/core/navigation/navigation'
import { loadingOverlay } from '@/core/notices/loadingOverlay'

const READING_TIME = 1000

/** The way back to this page, as the back end reads it: plain, but for the two signs that would end it. */
export function referralOf(pageAddress: string): string {
  const url = new URL(pageAddress)
  // The outcome of an earlier try would be read in place of the new one.
  url.search = url.search
    .slice(1)
    .split('&')
    .filter((piece) => piece.split('=')[0] !== 'eFactura')
    .join('&')
  return url.href.replace(/[&#]/g, encodeURIComponent)
}

/** Leaves for the tax authority's page, which comes back to this one with the outcome in `eFactura`. */
export function useDeparture() {
  const { t } = useI18n()
  let timer: ReturnType<typeof setTimeout> | undefined

  function stay(): void {
    if (!timer) return
    clearTimeout(timer)
    timer = undefined
    loadingOverlay.hide()
  }
  onUnmounted(stay)

  return (authoriseAddress: string): void => {
    if (timer) return
    const address = `${authoriseAddress}?referral=${referralOf(window.location.href)}`
    loadingOverlay.block(t('admin.eInvoice.waitingForSpv'))
    timer = setTimeout(() => loadPage(address), READING_TIME)
    // "Back" may bring the page up as it was left, under the overlay.
    window.addEventListener('pageshow', stay, { once: true })
  }
}
