import { openWindow } from '@/core/navigation/navigation'
import { hint } from '@/core/notices/hint'
import { getI18n } from '@/core/sharedInstances'
import { scrollToAndFocus } from '@/design-system/controls/markErrors'
import { contactPage } from '../contact'
import type { Check } from './checks'

/** Shows the notice of a failed check at the top, where it covers neither the button nor the field to correct. */
export function tellFailedCheck({ text, values = {}, at, offersContact }: Omit<Check, 'fails'>): void {
  const { t } = getI18n()
  const actions = offersContact
    ? [{ label: t('bookingWizardV2.formValidationErrorPelkaHere'), handler: () => openWindow(contactPage()) }]
    : undefined
  hint.notice({ text: t(text, values), position: 'top', actions })
  if (at) goToSection(at)
}

export const goToSection = (id: string) => scrollToAndFocus(document.getElementById(id))
