import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'

const usedTokensIn = remember(() => new Set<string>())

/** A form that anyone can send needs a token, a fresh one each time. */
export function checkCaptcha(state: State, token: unknown): void {
  if (typeof token !== 'string' || !token || usedTokensIn(state).has(token)) {
    throw new Refusal({ translationKey: 'public.login.alertCompleteRecaptcha' })
  }
  usedTokensIn(state).add(token)
}
