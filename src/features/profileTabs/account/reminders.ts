import type { Reminder } from '@/types/clientProfile'

/** Each occasion by the words with which its flags begin, in the order of the screen. */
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
