/**
 * All statuses of an appointment. If the back end adds one, add it here and to the tables of rules and colours by
 * status.
 */
export type AppointmentStatus =
  | 'CREATED'
  | 'WAITING'
  | 'TERMS ACCEPTED'
  | 'BOOKING IN PROGRESS'
  | 'AWAITING VALIDATION'
  | 'BOOKED'
  | 'NEW TIME PROPOSED'
  | 'READY'
  | 'STARTED'
  | 'FINISHED'
  | 'CLOSED'
  | 'AUTO CLOSED'
  | 'FORCE CLOSED'
  | 'PAID'
  | 'REFUNDED'
  | 'EXPIRED'
  | 'CANCELED'
  | 'DELETED'
  // Some records use these names instead of "CLOSED" and "CANCELED".
  | 'CLOSED_ACCEPTED'
  | 'close request accepted'
  | 'CANCELLED'
