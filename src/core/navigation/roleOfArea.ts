import { areaAt } from './page'

export type ShortRole = 'cust' | 'prov'

let role: ShortRole | undefined

/**
 * The role to whose area this page belongs. Public pages belong to clients. The result can be cached, because a change
 * of the area always loads a new page.
 */
export const roleOfArea = (): ShortRole => (role ??= areaAt() === 'provider' ? 'prov' : 'cust')
