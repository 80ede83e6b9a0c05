import { useTimeout } from 'quasar'
import { computed, reactive, watch } from 'vue'
import { useStore } from '@/store'
import type { Phone } from '@/types/phone'
import { numberFault } from './phoneRules'

const typingPause = 300

const pairOf = ({ phoneCountryCode, phoneNumber }: Phone) => `${phoneCountryCode ?? ''} ${phoneNumber ?? ''}`

/**
 * Tells whether the phone number in a form is verified. It remembers the verified numbers, not just a yes or no, so a
 * late reply can't count for another number.
 */
export function usePhoneCheck(phone: () => Phone, needsNoCheck = () => false) {
  const { dispatch } = useStore()
  const verifiedPairs = reactive(new Set<string>())
  const isVerified = computed(
    () => !!phone().phoneNumber && (needsNoCheck() || verifiedPairs.has(pairOf(phone()))),
  )

  /** Marks a number as verified, because it was stored before or because its SMS code was entered. */
  const trust = (known: Phone) => void verifiedPairs.add(pairOf(known))

  const { registerTimeout, removeTimeout } = useTimeout()
  /**
   * Asks the back end if the number was verified earlier. This runs after a pause in typing, or at once before a save.
   */
  async function ask(): Promise<void> {
    removeTimeout()
    const { phoneCountryCode, phoneNumber } = phone()
    if (isVerified.value || !phoneCountryCode || !phoneNumber || numberFault(phoneNumber)) return
    const asked = { phoneCountryCode, phoneNumber }
    if (await dispatch('userInfo/checkIfThisPhoneIsValidated', asked)) trust(asked)
  }

  watch(
    () => pairOf(phone()),
    () => registerTimeout(ask, typingPause),
  )
  // The number that a form opens with may have been verified at an earlier visit.
  void ask()

  return reactive({ isVerified, trust, ask })
}

export type PhoneCheck = ReturnType<typeof usePhoneCheck>
