import type { Router } from 'vue-router'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import type { PemixRoute } from '@/core/navigation/pemixRoute'
import { exitApp } from '@/plugins/device'
import { onCordovaEvent } from '@/plugins/cordova'
import { leaveApp } from '../leaveApp'

/** The routes on which the phone's Back button opens the home page or closes the app. */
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
  onCordovaEvent('backbutton', (event) => {
    event.preventDefault()
    // While a dialog or a menu is open, the Back button doesn't leave the screen: the user could lose what they are
    // typing, or may only want to close the menu.
    const isCovered = !!document.querySelector('.q-dialog, .q-menu, .page-scroll-locked')
    const action = !isCovered && backActions[String(router.currentRoute.value.name)]
    if (action === 'goHome') {
      event.stopPropagation()
      pemixRoute({ name: 'index' })
      return
    }
    loadingOverlay.hide()
    if (action === 'leaveApp') void leaveApp(exitApp, 'messages/needsOpenApp')
  })
}
