type TabButton = 'save' | 'add'

/** By the tab's route, which a specialist has with "prov-" before it. A list stores its entries one by one. */
const buttons: Record<string, TabButton | undefined> = {
  personalTab: 'save',
  socialTab: 'save',
  billingInfoTab: 'save',
  settingsTab: 'save',
  aboutTab: 'save',
  professionalTab: 'save',
  availabilityTab: 'save',
  tabBillingInfo: 'save',
  tabStore: 'save',
  medicalTab: 'add',
  documentsTab: 'add',
  educationTab: 'add',
  licensesTab: 'add',
  membershipTab: 'add',
}

/** The terms are only read, unless new ones are there to accept. */
export function buttonOf(tabName: string, hasTermsToAccept: boolean): TabButton | undefined {
  return tabName === 'termsTab' && hasTermsToAccept ? 'save' : buttons[tabName]
}
