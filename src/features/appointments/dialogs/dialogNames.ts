/*
 * Names the dialogs that can be opened for an appointment, and pairs such a name with the
 * appointment it concerns.
 */
import type { Appointment } from '@/types/appointment'

export type DialogName =
  | 'details'
  | 'audit'
  | 'customerInfo'
  | 'medicalInfo'
  | 'showMessagesModal'
  | 'rateApp'
  | 'tagApp'
  | 'cancelApp'
  | 'deleteApp'
  | 'rejectReschedule'
  | 'requestReview'
  | 'validateOfflineSession'
  | 'documents'
  | 'privateNotes'
  | 'teamNotes'

export interface DialogRequest {
  modal: DialogName
  app: Appointment
}
