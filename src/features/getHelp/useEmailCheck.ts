import { ref } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'

/** Specialists answer by e-mail too, so a request waits until the address is known to be the client's own. */
export function useEmailCheck() {
  const { dispatch } = useStore()
  /** What the last check found; nothing before the first one has ended. */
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
