import { errorBody } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'

/** The message for each HTTP status of a failed login. Any other failure counts as a server error. */
const textKeys: Record<number, string | undefined> = {
  403: 'public.login.loginFailed',
  405: 'public.login.wrongUserPass',
  418: 'public.login.appleSignInCanceled',
  423: 'public.login.userInactive',
  428: 'generic.yourAccountIsSuspended',
}

/** Error codes for a missing username or password. Some companies' firewalls remove both from the request. */
const lostCredentials = ['NO_CREDENTIALS', 'NO_PASSWORD', 'NO_USERNAME']

export interface LoginFailure {
  status?: number
  /** The reply's body. */
  data?: unknown
}

export function loginErrorText({ status = 0, data }: LoginFailure = {}): string {
  const { errorCode } = errorBody(data)
  const isLost = status === 403 && lostCredentials.includes(String(errorCode))
  const key = isLost ? 'public.login.noCredentialsProvided' : (textKeys[status] ?? 'generic.serverError')
  return getI18n().t(key)
}
