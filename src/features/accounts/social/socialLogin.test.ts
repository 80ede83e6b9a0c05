import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, test, vi } from 'vitest'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import type { SocialProvider } from '@/types/socialLogin'
import { createMemoryHistory, createRouter } from 'vue-router'
import { watchPageLoads } from '../../../../tests/support/core'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import SocialLogin from './SocialLogin.vue'
import { providersOn } from './socialProviders'

vi.mock('@/core/notices/nativeDialogs')

const settings = {
  clientIds: ['web', 'android', 'ios'].map((client) => ({ client, clientId: `id-${client}` })),
  scopes: ['email'],
}
const session = { SSOcookie: 'token', role: { isProvider: true } }
const replies = {
  'GET /api/v2/settings/quillo': settings,
  'GET /api/v2/settings/google': settings,
  'GET /api/v2/settings/apple': settings,
  'POST /rest/device': true,
}

/** The commands that Cordova plug-ins have received. */
let commands: unknown[][]

/** Stands in for Cordova. The login ends with `outcome`: a code for the back end, or the number of an error. */
function stubCordova(outcome: string | number) {
  commands = []
  const exec: Cordova['exec'] = (success, failure, service, action, args) => {
    if (action !== 'ready') commands.push([service, action, ...args])
    if (action === 'loginWithScopes' && typeof outcome === 'number') failure(outcome)
    else success(action === 'loginWithScopes' ? outcome : 'OK')
  }
  vi.stubGlobal('cordova', { exec, plugins: {} })
}

beforeEach(() => void vi.mocked(showNativeDialog).mockClear())

async function press(provider: SocialProvider, query = '') {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/', component: SocialLogin }],
  })
  await router.push(`/${query}`)
  const buttons = await mountApp(SocialLogin, { router })
  await buttons.get(`#btn-social-${provider}`).trigger('click')
}

it('exchanges the provider’s code for a session', async () => {
  const loads = watchPageLoads()
  stubCordova('a code')
  const asked = answerRequests({ ...replies, 'GET /api/google/login': session })
  await press('google')
  await vi.waitFor(() => expect(loads).toEqual(['/provider']))
  expect(commands).toEqual([
    ['GoogleAuthPlugin', 'config', 'id-android', 'id-web'],
    ['GoogleAuthPlugin', 'loginWithScopes', ['email']],
  ])
  expect(asked.map(({ request }) => request)).toContain(
    'GET /api/google/login?code=a+code&extra_params=android',
  )
})

it.each([
  ['with=7&new', '&state=with%253D7%2526new', '?with=7&new'],
  ['', '', ''],
])(
  'opens the link that the user followed before the login, here with the query "%s"',
  async (queryString, state, query) => {
    const loads = watchPageLoads()
    stubCordova('a code')
    const asked = answerRequests({ ...replies, 'GET /api/google/login': session })
    const link = { path: '/customer/chat', queryString }
    await press('google', `?deep_link_data=${encodeURIComponent(JSON.stringify(link))}`)
    await vi.waitFor(() => expect(loads).toEqual([`/customer/chat${query}`]))
    expect(asked.map(({ request }) => request)).toContain(
      `GET /api/google/login?code=a+code&extra_params=android${state}`,
    )
  },
)

it.each([
  ['an error of the provider', 500, 200, 'Error occured.'],
  ['a refused code', 'a code', 418, 'Apple ID authentication has not been authorized.'],
  ['a cancelled login (no message)', 7, 200, undefined],
])('shows the right message in a native dialog after %s', async (_, outcome, status, message) => {
  stubCordova(outcome)
  answerRequests({ ...replies, 'GET /api/quillo/login': () => Response.json({}, { status }) })
  await press('quillo')
  await flushPromises()
  const told = vi.mocked(showNativeDialog).mock.calls.map(([dialog]) => dialog.message)
  expect(told).toEqual(message ? [message] : [])
})

it('doesn’t start the login while the provider’s settings are incomplete', async () => {
  stubCordova('a code')
  answerRequests({ ...replies, 'GET /api/v2/settings/google': { ...settings, scopes: [] } })
  await press('google')
  expect(commands).toEqual([])
})

test.each([
  ['android', 'quillo', [500, 100], [0]],
  ['android', 'google', [12500, 12502], [12501]],
  ['ios', 'google', [-1, -8], [-5, -3]],
  ['ios', 'apple', [1000, 1005], [1001]],
] as const)(
  'on %s, %s distinguishes errors from a login that the user cancelled',
  (platform, key, faults, others) => {
    const { isFault } = providersOn(platform).find((provider) => provider.key === key)!
    expect([...faults, ...others].filter(isFault)).toEqual(faults)
  },
)
