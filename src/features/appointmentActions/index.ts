/** What any screen can do with an appointment. */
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
