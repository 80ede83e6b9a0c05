import { computed, onBeforeUnmount, reactive, watch } from 'vue'
import { useStore } from '@/store'
import type { Phone } from '@/types/phone'
import { numberFault } from './phoneRules'

const typingPause = 300

const pairOf = ({ phoneCountryCode, phoneNumber }: Phone) => `${phoneCountryCode ?? ''} ${phoneNumber ?? ''}`

/** Whether a form's phone is verified. That belongs to one dial code and number, however late it is learnt. */
export function usePhoneCheck(phone: () => Phone, needsNoCheck = () => false) {
  const { dispatch } = useStore()
  const verifiedPairs = reactive(new Set<string>())
  const isVerified = computed(
    () => !!phone().phoneNumber && (needsNoCheck() || verifiedPairs.has(pairOf(phone()))),
  )

  /** For the phone on file, and for one whose code was entered. */
  const trust = (known: Phone) => void verifiedPairs.add(pairOf(known))

  let pause: ReturnType<typeof setTimeout> | undefined
  /** Asks whether the phone has been verified before; a save needn't wait for the typing to pause. */
  async function ask(): Promise<void> {
    clearTimeout(pause)
    const { phoneCountryCode, phoneNumber } = phone()
    if (isVerified.value || !phoneCountryCode || !phoneNumber || numberFault(phoneNumber)) return
    const asked = { phoneCountryCode, phoneNumber }
    if (await dispatch('userInfo/checkIfThisPhoneIsValidated', asked)) trust(asked)
  }

  watch(
    () => pairOf(phone()),
    () => {
      clearTimeout(pause)
      pause = setTimeout(ask, typingPause)
    },
  )
  onBeforeUnmount(() => clearTimeout(pause))

  return reactive({ isVerified, trust, ask })
}

export type PhoneCheck = ReturnType<typeof usePhoneCheck>
