import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import { tellFailure } from '@/core/notices/tellFailure'
import { post } from '@/core/requests/services'

/**
 * Sends a code to a phone number, given as dial-code label and digits. Gives the reference that `ValidatePhone` checks
 * the code against; nothing when no code was sent, and then the user has been told.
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
