import { pagePath } from './page'

export type ShortRole = 'cust' | 'prov'

let role: ShortRole | undefined

/** The area in which this page was opened. Changing the area always loads the page anew. */
export const userRole = (): ShortRole => (role ??= pagePath().includes('/customer') ? 'cust' : 'prov')
