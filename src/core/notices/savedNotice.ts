import { getI18n } from '@/core/sharedInstances'
import { notify, type Dismiss } from './notify'

let dismiss: Dismiss | undefined

/**
 * Tells the user that a form was saved. Call `clear` before the next save. Otherwise, if the next save fails, this
 * notice would still be shown beside the error.
 */
export const savedNotice = {
  show() {
    const { t } = getI18n()
    dismiss = notify.success({ title: t('generic.success'), text: t('generic.infoDataSavedSuccessfully') })
  },
  clear: () => dismiss?.(),
}
