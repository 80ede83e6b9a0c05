/*
 * Checks what the calendar renders for times around midnight and for events that change after the
 * page's text nodes have been replaced.
 */
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import QFullCalendar from './QFullCalendar.vue'

it('shows half past midnight as 00:30', async () => {
  // Today's date keeps the event within the period that the calendar shows at first.
  const start = new Date(new Date().setHours(0, 30, 0, 0))
  const end = new Date(new Date().setHours(1, 30, 0, 0))
  const calendar = await mountApp(QFullCalendar, { props: { events: [{ id: 'a1', start, end }] } })
  expect(calendar.text()).toContain('00:30')
})

it('shows a session that goes past midnight only on its first day', async () => {
  // 11 January 2026 is a Sunday, and weeks start on Monday. If the event ran on into the next day,
  // it would continue in the next week's row as a second element.
  const lastOfWeek = { id: 'a1', start: new Date(2026, 0, 11, 23, 30), end: new Date(2026, 0, 12, 0, 30) }
  const config = { initialDate: '2026-01-15' }
  const calendar = await mountApp(QFullCalendar, { props: { events: [lastOfWeek], config } })
  expect(calendar.findAll('.calendar__event')).toHaveLength(1)
})

it('shows who has booked a time, even after the browser has translated the page', async () => {
  const event = { id: 'a1', title: 'Consultation', start: new Date(), end: new Date() }
  const calendar = await mountApp(QFullCalendar, { props: { events: [event] } })
  for (const element of calendar.findAll('.calendar__event span'))
    for (const node of element.element.childNodes)
      if (node.nodeType === Node.TEXT_NODE && node.textContent?.trim()) {
        const translation = document.createElement('font')
        translation.textContent = node.textContent
        // This detaches the text node that was rendered, so a later update that only writes to the
        // old node wouldn't be visible.
        node.replaceWith(translation)
      }
  await calendar.setProps({ events: [{ ...event, name: 'Maya', title: 'First session' }] })
  await vi.waitFor(() => expect(calendar.get('.calendar__event').text()).toContain('Maya, First session'))
})
