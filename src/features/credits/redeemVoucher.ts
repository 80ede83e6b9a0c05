import { hint } from '@/core/notices/hint'
import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n, getStore } from '@/core/sharedInstances'

/** Turns a code into credit. Once the code is accepted it is spent, whether or not the new balance arrives. */
export async function redeemVoucher(code: string): Promise<void> {
  const { dispatch } = getStore()
  const { t } = getI18n()
  hint.clear()
  const renewCredits = () => dispatch('userCredits/getUserCredits', { ignorePromise: true })
  try {
    await dispatch('userCredits/addVoucher', code)
  } catch (error) {
    // A code that is refused as used may be one whose first reply was lost: then the credit is there.
    renewCredits().catch(logFailure)
    throw error
  }
  notify.success({ title: t('voucher.voucherAdded'), text: t('voucher.afterVoucherAdded') })

  renewCredits().catch((error: unknown) => {
    logFailure(error)
    // Beside the success, its notice would read as if the voucher had failed.
    dismissRequestFailure()
  })
}
