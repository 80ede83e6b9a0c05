import type { Router } from 'vue-router'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import type { PemixRoute } from '@/core/navigation/pemixRoute'
import { exitApp } from '@/plugins/device'
import { onShellEvent } from '@/plugins/shell'

/** What the phone's Back button does, by route; everywhere else it only ends a loading overlay. */
const backActions: Record<string, 'goHome' | 'leaveApp' | undefined> = {
  scaleList: 'goHome',
  scaleResult: 'goHome',
  appointmentList: 'goHome',
  appointmentCalendar: 'goHome',
  'prov-appointmentList': 'goHome',
  'prov-appointmentCalendar': 'goHome',
  index: 'leaveApp',
  'prov-index': 'leaveApp',
}

export function installBackButton(router: Router, pemixRoute: PemixRoute): void {
  onShellEvent('backbutton', (event) => {
    event.preventDefault()
    // Leaving the page or the app would throw away what is being typed in a dialog.
    const action = !document.querySelector('.q-dialog') && backActions[String(router.currentRoute.value.name)]
    if (action === 'goHome') {
      event.stopPropagation()
      pemixRoute({ name: 'index' })
      return
    }
    if (action === 'leaveApp') exitApp()
    loadingOverlay.hide()
  })
}
