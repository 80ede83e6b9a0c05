import { ref, watch, type Ref } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { pagePath } from '@/core/navigation/page'

type Step = 'email' | 'password'

const stepsByHash: Record<string, Step | undefined> = {
  '': 'email',
  '#email': 'email',
  '#password': 'password',
}

/**
 * The two steps of the login form. On the login page, the URL's hash names the current step, so that Back returns from
 * the password to the e-mail address. Elsewhere the form doesn't change the URL.
 */
export function useLoginSteps(): { step: Ref<Step>; goTo: (next: Step) => void } {
  const step = ref<Step>('email')
  const route = useRoute()
  const router = useRouter()
  const isOwnPage = route.name === 'login'

  if (isOwnPage) {
    // After a reload at "#password", the e-mail address is lost. So the form starts again with its first step.
    if (route.hash) void router.replace({ query: route.query, hash: '' })
    watch(
      () => route.hash,
      (hash) => {
        if (route.name === 'login') step.value = stepsByHash[hash] ?? step.value
      },
    )
  }

  function goTo(next: Step): void {
    if (!isOwnPage) step.value = next
    // The user may have gone Back while the e-mail address was being checked. This changes the URL before the route.
    else if (route.name === 'login' && pagePath() === route.path)
      void router.push({ query: route.query, hash: `#${next}` })
  }

  return { step, goTo }
}
