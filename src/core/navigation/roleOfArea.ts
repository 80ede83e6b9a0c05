import { areaAt } from './page'

export type ShortRole = 'cust' | 'prov'

let role: ShortRole | undefined

/** The area in which this page was opened; public pages are a client's. Changing the area always loads the page anew. */
export const roleOfArea = (): ShortRole => (role ??= areaAt() === 'provider' ? 'prov' : 'cust')
