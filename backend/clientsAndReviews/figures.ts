/*
 * Calculates a specialist's figures and the rows of the weekly chart. Both routes start from
 * `sessionsOf`, so they agree on which sessions count, and then divide them by time: this month
 * against all sessions, or week by week. Everything is computed anew for each request and nothing
 * is stored.
 */
import type { AppointmentStatus } from '@/types/appointmentStatus'
import type { AppointmentsChartRow, SpecialistDashboardStats } from '@/types/dashboard'
import { closed, type Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import type { Specialist } from '../people/person'
import { asSpecialist } from '../people/records'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import type { State } from '../server/state'
import { fromToday, minute } from '../server/time'

/**
 * Finished sessions count together with those in the statuses of `closed`; any other status leaves
 * a session out of the figures and the chart.
 */
const held: AppointmentStatus[] = ['FINISHED', ...closed]
const chartWeeks = 12

/** Sessions that have taken place and weren't refunded. A group meeting counts once for each participant. */
const sessionsOf = (state: State, { id }: Specialist) =>
  meetingsIn(state).filter(
    ({ specialistId, clientId, status }) => specialistId === id && clientId && held.includes(status),
  )

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)
/**
 * Dividing by at least 1 makes the average of an empty list 0 instead of NaN.
 */
const average = (values: number[]) => Math.round(sum(values) / (values.length || 1))

/** The sums leave out sessions in other currencies than the specialist's own. */
function figuresOf(sessions: Meeting[], currency: string) {
  // A session counts as paid unless it is marked free, whatever its price or currency. The average
  // price below divides by the sessions in the specialist's currency only, which can be fewer than
  // these.
  const paid = sessions.filter(({ free }) => !free)
  const prices = paid.filter((session) => session.currency === currency).map(({ price }) => price)
  return {
    PaidAppCount: paid.length,
    FreeAppCount: sessions.length - paid.length,
    TimeAvg: `${average(sessions.map(({ startDate, endDate }) => (endDate - startDate) / minute))} min`,
    MoneyTotal: `${Math.round(sum(prices))} ${currency}`,
    MoneyAvg: `${average(prices)} ${currency}`,
    CustomerCount: new Set(sessions.map(({ clientId }) => clientId)).size,
  }
}

export const figureRoutes = routes()

figureRoutes.get('/rest/v2/appointment/info/dashbordAnalyticInfo', signedIn, (c) => {
  const specialist = asSpecialist(c.var.user)
  const { currency, shares = 0 } = specialist.practice
  const today = new Date()
  // Without a day, `Date` takes the first of the month at midnight, local time.
  const firstOfMonth = new Date(today.getFullYear(), today.getMonth()).getTime()
  const toDate = sessionsOf(c, specialist)
  const periods = { month: toDate.filter(({ startDate }) => startDate >= firstOfMonth), toDate }
  // Joins the period and the figure into one property name: `month` and `TimeAvg` give
  // `monthTimeAvg`. Renaming a key in either object therefore changes the reply.
  const figures = Object.entries(periods).flatMap(([period, sessions]) =>
    Object.entries(figuresOf(sessions, currency)).map(([figure, value]) => [period + figure, value]),
  )
  return c.json<SpecialistDashboardStats>({ ...Object.fromEntries(figures), profileShares: shares })
})

/** Replies with the numbers of sessions in each of the last weeks, for a chart. The current week comes last. */
figureRoutes.get('/rest/v2/specialist/profile/dashboardAnalyticInfo', signedIn, (c) => {
  const sessions = sessionsOf(c, asSpecialist(c.var.user))
  // `getDay` starts with Sunday as 0. The shift makes Monday 0 and Sunday (0 + 6) % 7 = 6, so that
  // weeks start on Monday.
  const daysSinceMonday = (new Date().getDay() + 6) % 7
  const monday = (weeksAgo: number) => fromToday(-daysSinceMonday - 7 * weeksAgo)
  const rows = Array.from({ length: chartWeeks }, (_, weeksAgo): AppointmentsChartRow => {
    // On a Wednesday `daysSinceMonday` is 2, so the current week runs from 2 days ago to 5 days
    // ahead.
    const [sd, end] = [monday(weeksAgo), monday(weeksAgo - 1)]
    // The end is exclusive, so a session at midnight on Monday counts in one week only.
    const week = sessions.filter(({ startDate }) => sd <= startDate && startDate < end)
    const offline = week.filter(({ sessionTypeCode }) => sessionTypeCode.endsWith('Offline')).length
    const free = week.filter((session) => session.free).length
    const instant = week.filter(({ isInstant }) => isInstant).length
    return { sd, instant, online: week.length - offline, offline, paid: week.length - free, free }
  })
  // Index 0 was the current week, so the rows are turned round.
  return c.json(rows.reverse())
})
