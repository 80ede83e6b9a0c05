/*
 * Maps each kind of history to the request that loads it, and brings the replies to one
 * `AuditHistory` shape. `titled` passes a reply on as it came, `unwrapped` takes the list out of
 * `obj`, and `specialist` wraps a bare list. `readComment` is separate: it prepares one comment
 * for display.
 */
import { formatDateValue } from '@/core/formats/dates'
import { apiPath } from '@/core/requests/apiPath'
import { get, post } from '@/core/requests/services'
import type { AuditEntry, AuditHistory } from '@/types/audit'

/** Tells whose history to load. Most kinds of history need one of these ids. */
export interface AuditSubject {
  uuid?: string | number
  clientId?: number
  specId?: number
}

const titled = (path: string) => get<AuditHistory>('PEMIX_V2', path)
const unwrapped = async (request: Promise<{ obj: AuditEntry[] }>) => ({ auditList: (await request).obj })

export const histories = {
  appointment: ({ uuid = '' }) => titled(apiPath`/appointment/${uuid}/audit`),
  product: ({ uuid = '' }) => titled(apiPath`/specialist/store/auditForProduct/${uuid}`),
  pemixStore: ({ uuid = '' }) => titled(apiPath`/specialist/auditForOrder/${uuid}`),
  client: ({ clientId }) => titled(apiPath`/specialist/auditForClient/${clientId ?? ''}`),
  specialist: async () => ({ auditList: await get<AuditEntry[]>('PEMIX_V2', '/specialist/myAudit') }),
  adminSpecStore: ({ uuid = '' }) =>
    unwrapped(get('PEMIX', apiPath`/profileStore/getAuditForProduct/${uuid}`)),
  adminManageSpec: ({ specId }) =>
    unwrapped(post('PEMIX', '/adminManagement/getAuditForProvider', String(specId))),
} satisfies Record<string, (subject: AuditSubject) => Promise<AuditHistory>>

/**
 * Parsing and printing use the same mask, so a date equals its formatted form only if it was
 * already written this way.
 */
const dateMask = 'DD-MM-YYYY HH:mm'

/** Makes the back end's comments readable: "Moved to=:=03-02-2026 14:30" becomes "Moved to 03-02-2026 14:30". */
export function readComment(comment?: string | null): string {
  // A missing comment gives an empty array and ends as ''. A second "=:=" fills `rest`, and the
  // comment is then returned unchanged.
  const [text, carried, ...rest] = comment?.split('=:=') ?? []
  const date = carried?.trim()
  const isDated = date && !rest.length && formatDateValue(date, dateMask, dateMask) === date
  return isDated ? `${text} ${date}` : (comment ?? '')
}
