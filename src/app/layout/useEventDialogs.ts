import { reactive, shallowRef, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { eventBus, type AppEvents } from '@/core/eventBus'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import { backAfterLogin } from '@/core/navigation/sessionEnd'
import { getI18n } from '@/core/sharedInstances'
import { useOpening } from '@/design-system/controls/useOpening'
import type { HelpRequest } from '@/types/helpRequest'

/** On these routes, the login and the sign-up open as pages instead of dialogs. */
const signInRoutes = ['index', 'loginFallback', 'login', 'signup', 'signup-specialist', 'recover', 'reset']

/** Opens a dialog when any component asks for it with an event of the `eventBus`. Returns which dialogs are open. */
export function useEventDialogs() {
  const route = useRoute()
  const router = useRouter()
  const company = getCurrentCompany()

  const dialogs = reactive({
    changePassword: false,
    audit: false,
    helpRequests: false,
    reply: false,
    referral: false,
    specialistWizard: false,
  })
  const account = useOpening<'login' | 'signup'>()
  /** The request for help that the specialist is answering. */
  const helpRequest = shallowRef<HelpRequest>()

  function openAccount(page: 'login' | 'signup') {
    const opensAsDialog = company.code
      ? company.loginSignupSidebar
      : !signInRoutes.includes(String(route.name))
    if (opensAsDialog) account.open(page)
    else {
      const isBooking = String(route.name).startsWith('bookingWizard')
      void router.push(`/${getI18n().locale.value}/${page}${isBooking ? backAfterLogin() : ''}`)
    }
  }

  answer('openLogin', () => openAccount('login'))
  answer('openSignup', () => openAccount('signup'))
  answer('openChangePasswordDialog', () => (dialogs.changePassword = true))
  answer('openSpecialistAudit', () => (dialogs.audit = true))
  answer('openDlgProactiveNotifications', () => (dialogs.helpRequests = true))
  answer('replyMessage', (request) => {
    helpRequest.value = request
    dialogs.reply = true
  })
  // Otherwise these dialogs would cover a page that was opened from a notice, such as a conversation.
  watch(
    () => route.path,
    () => (dialogs.helpRequests = dialogs.reply = false),
  )
  answer('showReferralWidget', () => (dialogs.referral = true))
  answer('showSpecWizDialog', () => (dialogs.specialistWizard = true))

  return { dialogs, account: account.opening, closeAccount: account.close, helpRequest }
}

function answer<Event extends keyof AppEvents>(event: Event, handle: (payload: AppEvents[Event][0]) => void) {
  // Removes the handler of a layout that was mounted earlier. Otherwise both layouts would react to the event.
  eventBus.off(event)
  eventBus.on(event, handle as never)
}
