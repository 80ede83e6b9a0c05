import { config } from '@/core/config'
import { openWindow } from '@/core/navigation/navigation'
import { apiPath } from '@/core/requests/apiPath'

/** Downloads the data of an appointment as one archive. */
export function exportApp(id: string): void {
  openWindow(config.APP_BASE_PATH + apiPath`/rest/v2/appointment/${id}/download`)
}
