import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import { tellFailure } from '@/core/notices/tellFailure'
import { post } from '@/core/requests/services'

/**
 * Sends a code to a phone number. `dialCode` is a text like "Romania (+40)". Resolves with a reference that
 * `ValidatePhone` needs to check the code. If no code was sent, it resolves with undefined, and the user has been told.
 */
export async function sendSmsCode(dialCode: string, digits: string): Promise<string | undefined> {
  const { t } = getI18n()
  dismissRequestFailure()
  if (!dialCode || !digits) {
    hint.notice({ title: t('generic.attention'), text: t('customer.clientProfile.fillInPhoneNumber') })
    return undefined
  }
  const data = { phoneNumber: `${dialCode}====${digits}` }
  try {
    const request = post<{ phoneNumber: string }>('PEMIX_V2', '/client/sendValidationCode', data)
    return (await loadingOverlay.during(request)).phoneNumber
  } catch (error) {
    tellFailure(error)
  }
}
