import { onUnmounted } from 'vue'
import { useI18n } from 'vue-i18n'
import { leavePage } from '@/core/navigation/leaving'
import { loadPage } from '@/core/navigation/navigation'
import { loadingOverlay } from '@/core/notices/loadingOverlay'

const READING_TIME = 1000

/** Returns a page's URL for the query parameter `referral`. The back end expects that only "&" and "#" are encoded. */
export function referralOf(pageAddress: string): string {
  const url = new URL(pageAddress)
  // Removes the query parameter `eFactura`, which contains the result of an earlier authorisation.
  url.search = url.search
    .slice(1)
    .split('&')
    .filter((piece) => piece.split('=')[0] !== 'eFactura')
    .join('&')
  return url.href.replace(/[&#]/g, encodeURIComponent)
}

/** Opens the tax authority's page. It leads back to this page, with the outcome in the query parameter `eFactura`. */
export function useTaxAuthorityPage() {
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
    // The question about unsaved text comes first, because the overlay would cover it.
    leavePage(() => {
      if (timer) return
      const address = `${authoriseAddress}?referral=${referralOf(window.location.href)}`
      loadingOverlay.block(t('admin.eInvoice.waitingForSpv'))
      timer = setTimeout(() => loadPage(address), READING_TIME)
      // After "Back", the browser may show this page as it was left, with the overlay over it. So the overlay is removed.
      window.addEventListener('pageshow', stay, { once: true })
    })
  }
}
