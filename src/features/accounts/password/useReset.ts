/*
 * Takes the token from the page's query and posts the new password with it. `resetOk` turns true
 * only after the post has succeeded; a refused password ends the attempt with a notice before any
 * request.
 */
import { computed, ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute } from 'vue-router'
import { apiPath } from '@/core/requests/apiPath'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { useSending } from '@/core/requests/useSending'
import { post } from '@/core/requests/services'
import { acceptsCharacters, isPasswordValid } from './passwordRules'

/** Sets a new password with the token of a mailed link. */
export function useReset() {
  const { t } = useI18n()
  const route = useRoute()

  // A repeated parameter comes as an array, of which the first value counts: `?token=a&token=b`
  // gives "a". Without a token this is an empty string.
  const token = computed(() => [route.query.token].flat()[0] ?? '')
  const newPassword = ref('')
  const resetOk = ref(false)
  const { send } = useSending()

  const reset = () =>
    send(async () => {
      if (!isPasswordValid(newPassword.value)) {
        return hint.notice({ title: t('public.login.passwordValidation') })
      }
      if (!acceptsCharacters(newPassword.value)) return

      const path = apiPath`/public/recoveryAccount/${token.value}`
      // The body is the bare password, not JSON.
      const headers = { 'Content-Type': 'text/plain' }
      await loadingOverlay.during(post('PEMIX', path, newPassword.value, { headers }))
      resetOk.value = true
    })

  return { token, newPassword, resetOk, reset }
}
