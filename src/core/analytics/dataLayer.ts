import { getCurrentCompany } from '@/core/partners/currentCompany'
import { getStore } from '@/core/sharedInstances'

declare global {
  interface Window {
    /** The tag manager's list of events. It only exists on pages that load a tag manager. */
    dataLayer?: unknown[]
  }
}

export interface AnalyticsRecord {
  /** The event's name in the tag manager. */
  event?: string
  userId?: string
  user_id?: string
  company?: string
  companyCode?: string
  [field: string]: unknown
}

/** Adds the user and the partner company to an analytics event and hands it to the tag manager. */
export function pushDataLayerEvent(eventName: string | undefined, record: AnalyticsRecord): void {
  if (!window.dataLayer) return

  const userId = getStore().state.userInfo.userUuid
  const company = getCurrentCompany().code || 'pemix'
  if (userId) Object.assign(record, { userId, user_id: userId })
  record.company = company
  if (eventName === 'bookingSuccess') record.companyCode = company

  console.log('PUSHING TO dataLayer', record)
  window.dataLayer.push(record)
}
