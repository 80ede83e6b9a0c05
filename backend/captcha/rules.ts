import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'

const usedTokensIn = remember(() => new Set<string>())

/** Forms that anybody can send without a login need a captcha token. Each token is valid only once. */
export function checkCaptcha(state: State, token: unknown): void {
  if (typeof token !== 'string' || !token || usedTokensIn(state).has(token)) {
    throw new Refusal({ translationKey: 'public.login.alertCompleteRecaptcha' })
  }
  usedTokensIn(state).add(token)
}
