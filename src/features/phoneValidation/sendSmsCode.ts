import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { getI18n } from '@/core/sharedInstances'
import { post } from '@/core/requests/services'

/**
 * Sends a code to a phone number. `dialCode` is a text like "Romania (+40)". Resolves with a reference that
 * `ValidatePhone` needs to check the code. If the number is incomplete, it tells the user and resolves with undefined.
 */
export async function sendSmsCode(dialCode: string, digits: string): Promise<string | undefined> {
  const { t } = getI18n()
  if (!dialCode || !digits) {
    hint.notice({ title: t('generic.attention'), text: t('customer.clientProfile.fillInPhoneNumber') })
    return undefined
  }
  const data = { phoneNumber: `${dialCode}====${digits}` }
  const request = post<{ phoneNumber: string }>('PEMIX_V2', '/client/sendValidationCode', data)
  return (await loadingOverlay.during(request)).phoneNumber
}
