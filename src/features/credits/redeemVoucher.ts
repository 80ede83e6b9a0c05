import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { getI18n, getStore } from '@/core/sharedInstances'

/** Turns a code into credit. Once the code is accepted it is spent, whether or not the new balance arrives. */
export async function redeemVoucher(code: string): Promise<void> {
  const { dispatch } = getStore()
  const { t } = getI18n()
  await dispatch('userCredits/addVoucher', code)
  await dispatch('userCredits/getUserCredits', { ignorePromise: true }).catch(logFailure)
  notify.success({ title: t('voucher.voucherAdded'), text: t('voucher.afterVoucherAdded') })
}
