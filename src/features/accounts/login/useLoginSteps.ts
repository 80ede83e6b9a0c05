import { ref, watch, type Ref } from 'vue'
import { useRoute, useRouter } from 'vue-router'

type Step = 'email' | 'password'

const stepsByHash: Record<string, Step | undefined> = {
  '': 'email',
  '#email': 'email',
  '#password': 'password',
}

/**
 * The form's two steps. On the login page the step stands in the address, so that Back returns to the e-mail;
 * wherever else the form is shown, the address isn't its own.
 */
export function useLoginSteps(): { step: Ref<Step>; goTo: (next: Step) => void } {
  const step = ref<Step>('email')
  const route = useRoute()
  const router = useRouter()
  const isOwnPage = route.name === 'login'

  if (isOwnPage) {
    // Without an address there is no password to ask for.
    if (route.hash) void router.replace({ query: route.query, hash: '' })
    watch(
      () => route.hash,
      (hash) => {
        if (route.name === 'login') step.value = stepsByHash[hash] ?? step.value
      },
    )
  }

  function goTo(next: Step): void {
    if (isOwnPage) void router.push({ query: route.query, hash: `#${next}` })
    else step.value = next
  }

  return { step, goTo }
}
