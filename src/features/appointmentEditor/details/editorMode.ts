/*
 * Derives the editor's state from the user's role and the opened appointment. The buttons come out
 * in the order of the keys in `offered`.
 */
import { appCanBeBooked } from '@/features/appointmentActions'
import type { Appointment } from '@/types/appointment'

export const actionLabels = {
  REJECT: 'appointments.reject',
  APPROVE: 'appointments.approve',
  RESCHEDULE: 'appointments.proposeNewTime',
  BOOK: 'appointments.book',
  SAVE: 'appointments.saveChanges',
}
export type EditorAction = keyof typeof actionLabels

/** Decides which buttons the editor shows and whether its fields can be changed. */
export function editorMode(role: string, opened: Partial<Appointment> = {}) {
  const { status, personalStatus, canBeEdited, canBeRescheduled, canBeBooked } = opened
  const isClient = role === 'cust'
  // Only an explicit false locks the fields for a specialist, so a new appointment, which has no
  // `canBeEdited`, stays editable.
  const viewOnly = isClient || canBeEdited === false
  const awaitsAnswer = status === 'NEW TIME PROPOSED' && !personalStatus
  const forReschedule = awaitsAnswer || (status === 'BOOKED' && !!canBeRescheduled)

  const offered: Record<EditorAction, boolean> = {
    REJECT: awaitsAnswer && isClient,
    APPROVE: awaitsAnswer,
    RESCHEDULE: forReschedule,
    BOOK: isClient && canBeBooked !== false && !!status && appCanBeBooked(status),
    SAVE: !viewOnly && !forReschedule,
  }
  const actions = (Object.keys(offered) as EditorAction[]).filter((action) => offered[action])
  return { isClient, viewOnly, forReschedule, actions }
}
