import type { Reminder } from '@/types/clientProfile'

/**
 * The translation keys of the reminders' labels, in the order on the screen. `onBooking` stands for the settings
 * `onBookingEmail` and `onBookingSMS`.
 */
export const reminderLabels = {
  longBeforeStart: 'customer.clientProfile.1HourBeforeMeeting',
  mediumBeforeStart: 'customer.clientProfile.30MinBeforeMeeting',
  shortBeforeStart: 'customer.clientProfile.15MinBeforeMeeting',
  shortestBeforeStart: 'customer.clientProfile.5MinBeforeMeeting',
  beforeNoRefund: 'customer.clientProfile.24HoursBeforeNonRefundable',
  onPrivateMessage: 'customer.clientProfile.onEachPrivateMessage',
  onBooking: 'customer.clientProfile.onBooking',
  onPrivateApp: 'customer.clientProfile.onPrivateApp',
} satisfies Record<Reminder, string>
