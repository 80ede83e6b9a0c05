import { getI18n } from '@/core/sharedInstances'
import { storePackImages } from '@/features/payment'
import type { StorePack } from '@/types/paymentOrder'

/** The two kinds of packs, by the name of the action that buys such a pack. */
export const packKinds = {
  buyPack: {
    heading: 'provider.store.freeMeetings',
    mark: 'free-meetings',
    explanation: 'FreeMeetings',
    list: '/specialist/meetingPacks',
    purchase: '/rest/store/payPackRedirect',
  },
  buyPrem: {
    heading: 'provider.store.premiumAccess',
    mark: 'premium-access',
    explanation: 'PremiumAccess',
    list: '/specialist/premiumPacks',
    purchase: '/rest/store/payPremiumRedirect',
  },
} as const

export type PackAction = keyof typeof packKinds

/** The codes of the packs' icons, by the pack's name. A pack with another name gets the icon of the smallest one. */
const meetingIcons = new Map([
  ['standard', 'PCK_STND'],
  ['professional', 'PCK_PROF'],
])
const premiumLooks = new Map([
  ['lifetime', { icon: 'Lifetime', name: 'store.lifetime', period: 'store.lifetime' }],
  ['yearly', { icon: '50perYear', name: 'store.yearly', period: 'store.year' }],
])
const monthly = { icon: '5perMonth', name: 'store.monthly', period: 'store.month' }

/** The icon, the texts and the price on the card of a pack. */
export function packLook(action: PackAction, { name, description, price }: StorePack) {
  const { t } = getI18n()
  if (action === 'buyPack') {
    const icon = storePackImages[meetingIcons.get(name.toLowerCase()) ?? 'PCK_START']
    return { icon, name, description, price: `${price} RON` }
  }
  const look = premiumLooks.get(name.toLowerCase()) ?? monthly
  return { icon: storePackImages[look.icon], name: t(look.name), price: `${price} RON/${t(look.period)}` }
}

export const purchaseTitle = (action: PackAction, pack: StorePack) =>
  `${getI18n().t(packKinds[action].heading).replace('<br />', '')} - ${packLook(action, pack).name}`
