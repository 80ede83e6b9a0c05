/** Functions that load, change and export appointments, for all screens that show them. */
export { loadAppointmentEvents, type AppointmentEvent } from './appointmentEvents'
export { appCanBeBooked, appCanBeRated, appCanBeTagged, meetingTypeIcon } from './appointmentRules'
export {
  approveNewTime,
  cancelAppointment,
  changeSessionType,
  deleteAppointment,
  regenerateOfflineToken,
  rejectTime,
} from './confirmedChanges'
export { exportApp } from './exportApp'
export { rescheduleAppointment } from './reschedule'
