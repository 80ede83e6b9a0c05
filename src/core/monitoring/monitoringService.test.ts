/*
 * Runs the real monitoring library with a replaced `fetch`, and searches the request bodies for
 * secrets. Each test starts monitoring itself, after it has set the page's URL if that matters.
 * Reports are sent in the background, so the tests call `flush` before they look at `sent`.
 */
import { addBreadcrumb, captureEvent, captureMessage, close, flush, getReplay } from '@sentry/vue'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createApp } from 'vue'
import { createMemoryHistory, createRouter, type Router } from 'vue-router'
import { startMonitoring } from './monitoringService'

const names = { release: '1', environment: 'test', serverName: 'test' }
const start = (router?: Router) =>
  startMonitoring({ dsn: 'https://key@monitoring.example/1', app: createApp({}), router, ...names })

const sent: string[] = []

beforeEach(() => {
  // The replaced `fetch` and the tests share this array, so it is emptied and not replaced.
  sent.length = 0
  const fetch = async (_: string, { body }: RequestInit) => {
    sent.push(String(body))
    return new Response()
  }
  // The monitoring library only uses a `fetch` that looks like the browser's own.
  fetch.toString = () => 'function fetch() { [native code] }'
  vi.stubGlobal('fetch', fetch)
})

// Closes the client, so that it doesn't go on reporting during the next test.
afterEach(() => close())

it('reports the route of a page, but not the values in its URL', async () => {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/:page/:result?', component: { template: '' } }],
  })
  // The address must be set before the start, which reads it to decide about recording.
  window.history.replaceState(null, '', '/reset?token=x0')
  start(router)

  await router.push('/reset?token=x1&explicitAuth=x2')
  // The encoded result doesn't match the pattern for "x" and a digit, so it is searched for
  // separately below.
  const result = btoa('{"userId":1}')
  await router.push(`/tests/${result}`)
  await router.push('/login')
  // Such a report belongs to each recording.
  captureEvent({ type: 'replay_event', breadcrumbs: [{ data: { url: '/api/respondent/x3/result' } }] })
  await flush()
  expect(sent.join()).toContain('/:page/:result?')
  expect(sent.join()).toContain('/api/respondent/***')
  expect(sent.join()).not.toMatch(/x\d/)
  expect(sent.join()).not.toContain(result)
})

it('reports the objects and errors that were logged before, but no secret', async () => {
  start()
  const chart: Record<string, unknown> = { name: 'chart', password: 'x1' }
  // The object contains itself. Masking goes through values recursively and would never end on
  // such a cycle, so it must run after the library has turned logged objects into plain data.
  chart.self = chart
  addBreadcrumb({ category: 'console', data: { arguments: [chart, new Error('Out of range, token=x2')] } })
  captureMessage('The app has failed')
  await flush()
  expect(sent.join()).toContain('The app has failed')
  expect(sent.join()).toContain('"name":"chart"')
  expect(sent.join()).toContain('"message":"Out of range')
  expect(sent.join()).not.toMatch(/x\d/)
})

// An empty search (`s=`) reveals nothing, so that page may be recorded. With "panic" typed in, or
// a token in the URL, no recording may exist.
it.each([
  ['/blog?sortOptions=desc&s=', true],
  ['/blog?sortOptions=desc&s=panic', false],
  ['/blog?s=panic#top', false],
  ['/reset?token=x0', false],
])('the page "%s" may be recorded: %s', (address, isAllowed) => {
  window.history.replaceState(null, '', address)
  start()
  expect(!!getReplay()).toBe(isAllowed)
})
