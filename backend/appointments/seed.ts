import type { AppointmentStatus } from '@/types/appointmentStatus'
import { day, fromToday, minute } from '../server/time'
import type { AuditEntry, Meeting } from './meeting'

/** The ids of the demo client and the demo specialist. */
export const maya = 1001
export const andrei = 2001
const ilinca = 2002
const ruxandra = 2014
const nikos = 2011
const [carmen, victor, alma, paul, irina] = [1200, 1201, 1202, 1203, 1204]

/** The id of the appointment that has notes and files. */
export const withPapers = 'sleep-review'

/**
 * Sample appointments are at 7, 13 or 20 o'clock, outside the specialists' usual hours, so they take none of the
 * bookable slots.
 */
const at = (days: number, hour: 7 | 13 | 20) => fromToday(days, hour)

/** A sample appointment. By default, it is a paid video session between the demo client and the demo specialist. */
type Seed = Pick<Meeting, 'id' | 'title' | 'status' | 'startDate'> & Partial<Meeting>

const atOffice = { sessionTypeCode: 'Offline' } as const
const forFree = { free: true, price: 0 }
const unbooked = { clientId: undefined }

const past = (): Seed[] => [
  { id: withPapers, title: 'Sleep review', status: 'CLOSED', startDate: at(-1, 13) },
  {
    id: 'office-visit',
    title: 'Office visit',
    status: 'FINISHED',
    startDate: at(-1, 20),
    ...atOffice,
    offlineCode: '482916',
  },
  {
    id: 'first-consultation',
    title: 'First consultation',
    status: 'PAID',
    startDate: at(-2, 13),
    rating: { stars: {}, comment: '' },
  },
  { id: 'refunded', title: 'Evening session', status: 'REFUNDED', startDate: at(-2, 20) },
  { id: 'expired', title: 'Early hour', status: 'EXPIRED', startDate: at(-1, 7), ...unbooked },
  {
    id: 'with-ilinca',
    title: 'Working with worry',
    status: 'AUTO CLOSED',
    startDate: at(-6, 13),
    specialistId: ilinca,
    price: 220,
  },
]

const coming = (): Seed[] => [
  {
    id: 'ready',
    title: 'Weekly session',
    status: 'READY',
    startDate: Math.floor(Date.now() / minute) * minute,
  },
  { id: 'private-offer', title: 'Extra session', status: 'WAITING', startDate: at(1, 13), isPrivate: true },
  { id: 'booked', title: 'Follow-up', status: 'BOOKED', startDate: at(2, 13) },
  { id: 'free', title: 'Short check-in', status: 'BOOKED', startDate: at(3, 13), ...forFree },
  { id: 'booked-office', title: 'Treatment plan', status: 'BOOKED', startDate: at(4, 13), ...atOffice },
  {
    id: 'moved-by-him',
    title: 'Progress talk',
    status: 'NEW TIME PROPOSED',
    startDate: at(5, 13),
    proposedBy: andrei,
  },
  {
    id: 'moved-by-her',
    title: 'Stress at work',
    status: 'NEW TIME PROPOSED',
    startDate: at(6, 13),
    proposedBy: maya,
  },
  {
    id: 'open-offer',
    title: 'Open consultation',
    status: 'WAITING',
    startDate: at(6, 20),
    ...unbooked,
    sessionTypeCode: 'Both',
  },
]

function group(): Seed[] {
  const evening = { title: 'Mindful evenings', status: 'BOOKED', startDate: at(3, 20), price: 120 } as const
  return [
    { id: 'group', ...evening, ...unbooked, places: 3 },
    ...[carmen, victor, alma].map((clientId) => ({
      id: `group-${clientId}`,
      ...evening,
      clientId,
      parentId: 'group',
    })),
  ]
}

/** One specialist's sessions of the last three months, with many clients and of every kind. */
function busyQuarter(): Seed[] {
  const clients = [1340, 1341, ...Array.from({ length: 11 }, (_, place) => 1203 + place)]
  const days = [2, 3, 5, 6, 9, 12, 15, 17, 19, 24, 30, 31, 33, 34, 38, 41, 45, 47, 48, 54, 58, 61, 66, 75, 80]
  const kinds = [{}, atOffice, {}, forFree, {}, atOffice, { ...forFree, isInstant: true }]
  return days.map((daysAgo, place) => ({
    id: `family-${place + 1}`,
    title: 'Family session',
    status: 'CLOSED',
    startDate: at(-daysAgo, 13),
    specialistId: ruxandra,
    clientId: clients[place % clients.length],
    price: 200,
    ...kinds[place % kinds.length],
  }))
}

/** Sample visits for the clients' medical files. */
export const checkUps = (): Seed[] =>
  [...Array<number>(27).fill(maya), paul, irina].map((clientId, place) => ({
    id: `check-up-${place + 1}`,
    title: 'Check-up',
    status: 'PAID',
    // All check-ups are over 40 days ago, so the list of appointments doesn't show them by default.
    startDate: at(clientId === maya ? -45 - 14 * place : -20 - place, 13),
    clientId,
    ...(place % 3 === 2 && clientId === maya && { specialistId: nikos, price: 70, currency: 'EUR' }),
    ...(place % 4 === 1 && atOffice),
  }))

/** Makes up the history that led to the appointment's present status. */
function auditOf({ status, startDate, endDate, specialistId, clientId, proposedBy }: Omit<Meeting, 'audit'>) {
  const created = Math.min(startDate, Date.now()) - 4 * day
  const audit: AuditEntry[] = [{ date: created, status: 'WAITING', by: specialistId }]
  const neverBooked: AppointmentStatus[] = ['WAITING', 'EXPIRED']
  if (!neverBooked.includes(status)) audit.push({ date: created + day, status: 'BOOKED', by: clientId })
  if (status !== audit.at(-1)?.status)
    audit.push({ date: Math.min(endDate, Date.now()), status, by: proposedBy })
  return audit
}

export const seededMeetings = (): Meeting[] =>
  [...past(), ...coming(), ...group(), ...busyQuarter(), ...checkUps()].map((seed) => {
    const meeting = {
      specialistId: andrei,
      clientId: maya,
      endDate: seed.startDate + 50 * minute,
      sessionTypeCode: 'Online' as const,
      price: 320,
      currency: 'RON',
      billingLegal: (seed.specialistId ?? andrei) * 10,
      serviceType: 'FFS',
      ...seed,
    }
    return { ...meeting, audit: auditOf(meeting) }
  })
