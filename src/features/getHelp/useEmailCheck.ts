import { ref } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'

/** Checks whether the client has confirmed the e-mail address, because specialists may reply by e-mail. */
export function useEmailCheck() {
  const { dispatch } = useStore()
  /** The result of the last check. Undefined until the first one has ended. */
  const email = ref<'validated' | 'unvalidated' | 'failed'>()
  let lastCheck = Promise.resolve()

  function checkEmail(): void {
    lastCheck = dispatch('userInfo/checkIfEmailIsValidated').then(
      (reply) => void (email.value = reply.email === null ? 'validated' : 'unvalidated'),
      (error) => {
        tellFailure(error)
        email.value = 'failed'
      },
    )
  }

  const isValidated = () => lastCheck.then(() => email.value === 'validated')

  return { email, checkEmail, isValidated }
}
