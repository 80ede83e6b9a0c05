/*
 * Opens the PDF of a medical report or prescription, chosen by `kind`, in a window.
 */
import { config } from '@/core/config'
import { openWindow } from '@/core/navigation/navigation'
import { apiPath } from '@/core/requests/apiPath'

export function downloadMedicalDocument(kind: 'medicalReport' | 'prescription', appUUID: string): void {
  openWindow(config.APP_BASE_PATH + config.MODULE_PATHS.MEDICAL_SERVICE + apiPath`/pdf/${kind}/${appUUID}`)
}
