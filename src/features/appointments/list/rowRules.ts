/*
 * Decides which menu entries and which main button a user gets for an appointment. `forRole` first
 * adds the role flags, and the rules below read only the resulting object, so they can be tested
 * without a page. `menuOf` filters one ordered table by the `when` of each line, and `labelOf`
 * turns an entry into its translation key. `buttonOf` is independent of the table and returns the
 * first button that fits.
 */
import { appCanBeBooked, appCanBeRated, appCanBeTagged } from '@/features/appointmentActions'
import type { Appointment } from '@/types/appointment'
import type { AppointmentStatus } from '@/types/appointmentStatus'
import type { DialogName } from '../dialogs/dialogNames'

/** An appointment, with the role of the user who looks at it. */
export interface AppointmentForRole extends Appointment {
  isClient: boolean
  isSpecialist: boolean
  /**
   * `forRole` doesn't set this. Until it is added, the menu has no health record.
   */
  isMedical?: boolean
}

export const forRole = (role: string, app: Appointment): AppointmentForRole => ({
  ...app,
  isClient: role === 'cust',
  isSpecialist: role === 'prov',
})

/** What a menu entry does: it opens a dialog or starts an action. */
export type MenuAction = DialogName | 'changeSessionType' | 'regenerateOfflineToken' | 'exportApp'

interface MenuEntry {
  icon: string
  /** A translation key, or a function that returns one. */
  label: string | ((app: AppointmentForRole) => string)
  /**
   * Only the truthiness of the result counts, so a rule may return an id, a name or undefined.
   */
  when: (app: AppointmentForRole) => unknown
  does: MenuAction
}

/**
 * The `undefined` in the separator's type lets code tell both kinds of line apart by checking
 * `does`.
 */
type MenuLine = MenuEntry | { when: MenuEntry['when']; does?: undefined }

const isIn = ({ status }: AppointmentForRole, ...statuses: AppointmentStatus[]) => statuses.includes(status)
const isAtOffice = (app: AppointmentForRole) => app.sessionTypeCode === 'Offline'
/**
 * The spelling and case must match the status values exactly, including the last one in small
 * letters.
 */
const ended: AppointmentStatus[] = [
  'FINISHED',
  'FORCE CLOSED',
  'AUTO CLOSED',
  'CLOSED',
  'CLOSED_ACCEPTED',
  'close request accepted',
]

/**
 * A booked appointment can be converted whatever its type, but a "READY" one only if it is
 * "Offline". The entry "details" is hidden whenever this holds.
 */
const isConvertible = (app: AppointmentForRole) =>
  app.isClient &&
  (isIn(app, 'BOOKED') || (isIn(app, 'READY') && isAtOffice(app))) &&
  !app.hasChildren &&
  app.canBeConverted

/**
 * The flag `free` works in opposite ways: a client can cancel only a free booking, a specialist
 * only one that isn't free and has no children.
 */
const isCancelable = (app: AppointmentForRole) =>
  isIn(app, 'BOOKED') && (app.isSpecialist ? !app.free && !app.hasChildren : app.isClient && app.free)

const awaitsCode = (app: AppointmentForRole) => isAtOffice(app) && isIn(app, 'READY', 'FINISHED')

/**
 * A refunded appointment needs no permission flag. For the other statuses, one of the two flags is
 * enough.
 */
const hasPapers = (app: AppointmentForRole) =>
  isIn(app, 'REFUNDED') ||
  ((app.canSeeOnlineDetails || app.canEnterOfflineDetails) && isIn(app, 'READY', 'STARTED', 'PAID', ...ended))

const isRatable = (app: AppointmentForRole) => appCanBeRated(app.status, app.canBeRated)
const isTaggable = (app: AppointmentForRole) => app.isSpecialist && appCanBeTagged(app.status)

/**
 * Returns a function, since the label depends on the appointment of the row, which isn't known
 * when the table is built.
 */
const toWriteOrRead = (write: string, read: string) => (app: AppointmentForRole) =>
  app.canEnterOfflineDetails ? write : read

/** All lines of the menu, in their order. A line without `does` is a separator. */
const menu: MenuLine[] = [
  {
    icon: 'fi-rr-exchange',
    // The label names the target of the change, so an appointment of the type "Offline" offers the
    // conversion to online.
    label: (app) => (isAtOffice(app) ? 'appointments.convertToOnline' : 'appointments.convertToOffline'),
    when: isConvertible,
    does: 'changeSessionType',
  },
  {
    icon: 'fi-rr-info',
    label: 'generic.details',
    when: (app) => !isConvertible(app) && !isIn(app, 'NEW TIME PROPOSED'),
    does: 'details',
  },
  { icon: 'fi-rr-search-alt', label: 'analytics.audit', when: () => true, does: 'audit' },
  {
    icon: 'fi-rr-tags',
    label: 'appointments.customerInfo',
    when: (app) => app.isSpecialist && app.consumerID,
    does: 'customerInfo',
  },
  { icon: 'fi-rr-cross-small', label: 'appCalendar.cancelBooking', when: isCancelable, does: 'cancelApp' },
  {
    icon: 'fi-rr-trash',
    label: 'appCalendar.deleteApp',
    when: (app) => app.isSpecialist && isIn(app, 'WAITING', 'CREATED', 'EXPIRED'),
    does: 'deleteApp',
  },
  {
    icon: 'fi-rr-key',
    label: 'appointments.enterOfflineValidationCode',
    when: (app) => app.isSpecialist && awaitsCode(app),
    does: 'validateOfflineSession',
  },
  {
    icon: 'fi-rr-calendar',
    label: 'appointments.reschedule',
    // This entry opens the same dialog as "generic.details", and both can be in one menu. `does`
    // is therefore not unique and can't serve as a key for the lines.
    when: (app) => isIn(app, 'BOOKED') && app.canBeRescheduled,
    does: 'details',
  },
  {
    icon: 'fi-rr-key',
    label: 'analytics.regenerateOfflineToken',
    when: (app) => app.isClient && awaitsCode(app),
    does: 'regenerateOfflineToken',
  },
  {
    icon: 'fi-rr-document-signed',
    label: toWriteOrRead('videoConf.teamNotesShared', 'timeline.teamNotes'),
    when: hasPapers,
    does: 'teamNotes',
  },
  {
    icon: 'fi-rr-notebook',
    label: toWriteOrRead('videoConf.myPrivateNotes', 'timeline.privateNotes'),
    when: hasPapers,
    does: 'privateNotes',
  },
  {
    icon: 'fi-rr-treatment',
    label: 'videoConf.medicalInfo.label',
    when: (app) => hasPapers(app) && app.isMedical,
    does: 'medicalInfo',
  },
  {
    icon: 'fi-rr-inbox-out',
    label: toWriteOrRead('appointments.addFiles', 'timeline.sentFiles'),
    when: hasPapers,
    does: 'documents',
  },
  {
    icon: 'fi-rr-folder-download',
    label: 'timeline.exportAppointment',
    when: (app) => isIn(app, 'READY', 'REFUNDED', ...ended) && !isAtOffice(app),
    does: 'exportApp',
  },
  { when: (app) => isRatable(app) || isTaggable(app) },
  {
    icon: 'fi-rr-star',
    label: 'appointments.requestReview',
    // The second argument is negated: a specialist can ask for a review only as long as none was
    // given.
    when: (app) => app.isSpecialist && appCanBeRated(app.status, !app.alreadyReviewed),
    does: 'requestReview',
  },
  {
    icon: 'fi-rr-star',
    label: 'generic.addReview',
    when: (app) => app.isClient && isRatable(app),
    does: 'rateApp',
  },
  { icon: 'fi-rr-tags', label: 'appointments.tagAppointment', when: isTaggable, does: 'tagApp' },
  {
    icon: 'fi-rr-envelope',
    label: 'public.specialistProfile.sendMessage',
    when: (app) => app.isClient || (app.isSpecialist && app.customer),
    does: 'showMessagesModal',
  },
]

/**
 * The order of the table is kept, and separators stay in the result, so the caller must handle
 * lines without an icon or label.
 */
export const menuOf = (app: AppointmentForRole) => menu.filter(({ when }) => when(app))

export const labelOf = ({ label }: MenuEntry, app: AppointmentForRole) =>
  typeof label === 'string' ? label : label(app)

/** The main button of a row, which is shown outside its menu. */
export function buttonOf(
  app: AppointmentForRole,
): 'join' | 'joinLater' | 'book' | 'answerProposal' | undefined {
  // A missing session type counts as video, because undefined differs from "offline". "OFFLINE"
  // and "Offline" are treated alike.
  const isByVideo = app.event !== 'AUTO ENDED' && app.sessionTypeCode?.toLowerCase() !== 'offline'

  if (isByVideo && isIn(app, 'READY', 'STARTED')) return 'join'
  if (isByVideo && isIn(app, 'BOOKED')) return 'joinLater'
  // The order matters: a booked or ready video appointment has already returned a join button,
  // even if `canBeBooked` is set.
  if (app.isClient && app.canBeBooked && appCanBeBooked(app.status)) return 'book'
  if (isIn(app, 'NEW TIME PROPOSED') && !app.personalStatus) return 'answerProposal'
}
