import { getI18n } from '@/core/sharedInstances'
import { notify, type Dismiss } from './notify'

let dismiss: Dismiss | undefined

/** Says that a form is stored. The next save clears it: the success of one must not stand beside the failure of another. */
export const savedNotice = {
  show() {
    const { t } = getI18n()
    dismiss = notify.success({ title: t('generic.success'), text: t('generic.infoDataSavedSuccessfully') })
  },
  clear: () => dismiss?.(),
}
