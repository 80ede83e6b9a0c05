import { expect, it } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import QFullCalendar from './QFullCalendar.vue'

it('writes half past midnight as 00:30', async () => {
  const start = new Date(new Date().setHours(0, 30, 0, 0))
  const end = new Date(new Date().setHours(1, 30, 0, 0))
  const calendar = await mountApp(QFullCalendar, { props: { events: [{ id: 'a1', start, end }] } })
  expect(calendar.text()).toContain('00:30')
})
