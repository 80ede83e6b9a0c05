import { reactive, ref, shallowRef } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { eventBus, type AppEvents } from '@/core/eventBus'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import { backAfterLogin } from '@/core/navigation/sessionEnd'
import { getI18n } from '@/core/sharedInstances'
import type { HelpRequest } from '@/types/helpRequest'

/** On these, logging in and signing up are pages of their own. */
const signInRoutes = ['index', 'loginFallback', 'login', 'signup', 'signup-specialist', 'recover', 'reset']

/** Which dialogs are open. Only the frame that was mounted last answers the events. */
export function useEventDialogs() {
  const route = useRoute()
  const router = useRouter()
  const company = getCurrentCompany()

  const dialogs = reactive({
    login: false,
    signup: false,
    changePassword: false,
    audit: false,
    helpRequests: false,
    reply: false,
    referral: false,
    specialistWizard: false,
  })
  /** Asked for again while it still closes, the account's dialog is a new one: the old one would take it along. */
  const accountOpenings = ref(0)
  /** The one that the specialist answers. */
  const helpRequest = shallowRef<HelpRequest>()

  function openAccount(page: 'login' | 'signup') {
    const besideThePage = company.code
      ? company.loginSignupSidebar
      : !signInRoutes.includes(String(route.name))
    if (besideThePage) {
      accountOpenings.value++
      Object.assign(dialogs, { login: page === 'login', signup: page === 'signup' })
    } else {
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
  answer('showReferralWidget', () => (dialogs.referral = true))
  answer('showSpecWizDialog', () => (dialogs.specialistWizard = true))

  return { dialogs, accountOpenings, helpRequest }
}

function answer<Event extends keyof AppEvents>(event: Event, handle: (payload: AppEvents[Event][0]) => void) {
  eventBus.off(event)
  eventBus.on(event, handle as never)
}
