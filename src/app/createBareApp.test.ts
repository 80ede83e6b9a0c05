/*
 * Follows one router through four failures to open the same page, and checks when the browser is
 * told to load it. The first failure is only remembered, and from the second on, a HEAD request
 * decides.
 */
import { createApp } from 'vue'
import { flushPromises } from '@vue/test-utils'
import { createMemoryHistory, createRouter, RouterView } from 'vue-router'
import { expect, it } from 'vitest'
import { useTexts, watchPageLoads } from '../../tests/support/core'
import { answerRequests, laterReply } from '../../tests/support/replies'
import { showApp } from './createBareApp'

it('loads a page whose script is lost at the second try, but not offline, nor once the user is elsewhere', async () => {
  useTexts()
  const pageLoads = watchPageLoads()
  const { reply, arrive } = laterReply()
  // In order: the second failure finds no connection, the third finds the server, and the fourth
  // waits until `arrive` is called.
  const replies = [new TypeError('offline'), {}, reply()]
  const asked = answerRequests({ 'HEAD /lost': () => replies.shift() })
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/:page(home|other)', component: RouterView },
      { path: '/lost', component: () => Promise.reject(new TypeError('Failed to load the script')) },
    ],
  })
  await router.push('/home')
  await showApp(createApp(RouterView), router)
  // A failed navigation rejects, which is expected here. Flushing lets the router's asynchronous
  // error handler finish before the checks.
  const open = (path: string) =>
    router
      .push(path)
      .catch(() => {})
      .then(flushPromises)

  await open('/lost?a=1')
  expect(asked).toEqual([])
  await open('/lost?a=1')
  expect(asked).toHaveLength(1)
  expect(pageLoads).toEqual([])
  await open('/lost?a=1')
  expect(pageLoads).toEqual(['/lost?a=1'])

  // The user moves on while the request is still open, so the late reply must not pull them back.
  await open('/lost?a=1')
  await open('/other')
  arrive({})
  await flushPromises()
  expect(pageLoads).toHaveLength(1)
})
