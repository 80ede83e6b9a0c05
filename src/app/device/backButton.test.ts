import { expect, it, vi } from 'vitest'
import type { Router } from 'vue-router'
import { installBackButton } from './backButton'

vi.mock('@/core/notices/loadingOverlay', () => ({ loadingOverlay: { hide: vi.fn() } }))

const pemixRoute = vi.fn()
const exitApp = vi.fn()
const currentRoute = { value: { name: '' } }
installBackButton({ currentRoute } as Router, pemixRoute)
Object.assign(navigator, { app: { exitApp } })

it.each([
  ['scaleList', 'goes home'],
  ['scaleResult', 'goes home'],
  ['appointmentCalendar', 'goes home'],
  ['prov-appointmentList', 'goes home'],
  ['index', 'leaves the app'],
  ['prov-index', 'leaves the app'],
  ['chat-page', 'stays'],
])('Back on "%s" %s', (name, outcome) => {
  vi.clearAllMocks()
  currentRoute.value = { name }
  const event = new Event('backbutton', { cancelable: true })
  document.dispatchEvent(event)

  expect(event.defaultPrevented).toBe(true)
  expect(pemixRoute.mock.calls).toEqual(outcome === 'goes home' ? [[{ name: 'index' }]] : [])
  expect(exitApp).toHaveBeenCalledTimes(outcome === 'leaves the app' ? 1 : 0)
})

it.each(['index', 'scaleList'])('Back stays on "%s" while a dialog is open', (name) => {
  vi.clearAllMocks()
  currentRoute.value = { name }
  const dialog = document.body.appendChild(
    Object.assign(document.createElement('div'), { className: 'q-dialog' }),
  )
  document.dispatchEvent(new Event('backbutton'))
  dialog.remove()

  expect([pemixRoute.mock.calls, exitApp.mock.calls]).toEqual([[], []])
})
