import { flush } from '@sentry/vue'
import { expect, it, vi } from 'vitest'
import { createApp } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { startMonitoring } from './monitoringService'

it('reports the route of a page, but not the values in its URL', async () => {
  const sent: string[] = []
  const fetch = async (_: string, { body }: RequestInit) => {
    sent.push(String(body))
    return new Response()
  }
  // The monitoring library only uses a `fetch` that looks like the browser's own.
  fetch.toString = () => 'function fetch() { [native code] }'
  vi.stubGlobal('fetch', fetch)
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/:page/:result?', component: { template: '' } }],
  })
  const names = { release: '1', environment: 'test', serverName: 'test' }
  window.history.replaceState(null, '', '/reset?token=x0')
  startMonitoring({ dsn: 'https://key@monitoring.example/1', app: createApp({}), router, ...names })

  await router.push('/reset?token=x1&explicitAuth=x2')
  const result = btoa('{"userId":1}')
  await router.push(`/tests/${result}`)
  await router.push('/login')
  await flush()
  expect(sent.join()).toContain('/:page/:result?')
  expect(sent.join()).not.toMatch(/x\d/)
  expect(sent.join()).not.toContain(result)
})
