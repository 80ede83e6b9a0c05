type Figure = 'PaidAppCount' | 'FreeAppCount' | 'TimeAvg' | 'MoneyTotal' | 'MoneyAvg' | 'CustomerCount'

/** Statistics of a specialist's practice. The back end formats the values, so the app shows them as they are. */
export type SpecialistDashboardStats = Partial<
  Record<`${'month' | 'toDate'}${Figure}` | 'profileShares', number | string | null>
>

export type AppointmentKind = 'instant' | 'online' | 'offline' | 'paid' | 'free'

/** Number of appointments of each kind in one period. */
export interface AppointmentsChartRow extends Record<AppointmentKind, number> {
  /** Start of the period in epoch milliseconds. */
  sd: number
}
