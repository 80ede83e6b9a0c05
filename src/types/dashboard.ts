type Figure = 'PaidAppCount' | 'FreeAppCount' | 'TimeAvg' | 'MoneyTotal' | 'MoneyAvg' | 'CustomerCount'

/** The figures of a practice. Units and formats are the back end's, so each is shown as it comes. */
export type SpecialistDashboardStats = Partial<
  Record<`${'month' | 'toDate'}${Figure}` | 'profileShares', number | string | null>
>

export type AppointmentKind = 'instant' | 'online' | 'offline' | 'paid' | 'free'

/** How many appointments of each kind there were in one stretch of time. */
export interface AppointmentsChartRow extends Record<AppointmentKind, number> {
  /** Epoch milliseconds. */
  sd: number
}
