import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n, getStore } from '@/core/sharedInstances'

/** Redeems a voucher's code. This is a success when the code is accepted, even if the new balance fails to load. */
export async function redeemVoucher(code: string): Promise<void> {
  const { dispatch } = getStore()
  const { t } = getI18n()
  const renewCredits = () => dispatch('userCredits/getUserCredits', { ignorePromise: true })
  try {
    await dispatch('userCredits/addVoucher', code)
  } catch (error) {
    // An earlier try may have redeemed the voucher without getting a reply. So the balance is loaded again.
    renewCredits().catch(logFailure)
    throw error
  }
  notify.success({ title: t('voucher.voucherAdded'), text: t('voucher.afterVoucherAdded') })

  renewCredits().catch((error: unknown) => {
    logFailure(error)
    // Only the new balance failed to load. Its error notice is removed, because it would look as if the voucher had
    // failed.
    dismissRequestFailure()
  })
}
