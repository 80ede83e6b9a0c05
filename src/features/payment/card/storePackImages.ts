import professional from './images/pack-professional.svg'
import standard from './images/pack-standard.svg'
import start from './images/pack-start.svg'
import lifetime from './images/premium-lifetime.svg'
import monthly from './images/premium-monthly.svg'
import yearly from './images/premium-yearly.svg'

/** The icon of each pack that specialists can buy, by the pack's code. */
export const storePackImages: Partial<Record<string, string>> = {
  PCK_START: start,
  PCK_STND: standard,
  PCK_PROF: professional,
  '5perMonth': monthly,
  '50perYear': yearly,
  Lifetime: lifetime,
}
