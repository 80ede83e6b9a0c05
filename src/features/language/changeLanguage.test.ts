/*
 * Checks which page `changeLanguage` loads and whether it saves the language first, for visitors,
 * signed-in users and public pages. `be` must run before `changeLanguage`, which reads the login
 * state from the shared store. Requests get prepared replies, and `loads` records the page loads.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { setStore } from '@/core/sharedInstances'
import { createStore } from '@/store'
import { useTexts, watchPageLoads } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { changeLanguage } from './changeLanguage'

/**
 * `vi.mock` runs before the imports, so the flag that it reads must be hoisted too.
 */
const build = vi.hoisted(() => ({ isWebsite: false }))
vi.mock('@/core/build', async (original) => ({
  ...(await original<object>()),
  // The getter reads the flag at each access, so a test can still switch it after the module was
  // mocked.
  get isWebsite() {
    return build.isWebsite
  },
}))

const saving = 'POST /rest/v2/client/saveLanguage'
let loads: string[]

beforeEach(() => {
  build.isWebsite = false
  useTexts({ generic: { serverError: 'Server error' } })
  loads = watchPageLoads()
})

function be(isLoggedIn: boolean) {
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  setStore(store)
}

test('for a visitor, the app restarts with the whole query, including a link to open after the login', async () => {
  be(false)
  const asked = answerRequests({})
  // The link has its own `?`, `&` and `#`, which would cut the outer query apart if they weren't
  // encoded.
  const query = { a: 'x & y', standalone: null, deep_link_data: '/customer/journal?from=mail&b=2#today' }
  await changeLanguage('DE', query)

  const { pathname, searchParams } = new URL(loads[0]!, 'https://my.example')
  expect(pathname).toBe('/de')
  // A `null` value is written as a key without a value, which `URLSearchParams` reads as an empty
  // string.
  expect(Object.fromEntries(searchParams)).toEqual({ ...query, standalone: '' })
  expect(asked).toEqual([])
})

test('a signed-in user’s language is saved first, and doesn’t change if that fails', async () => {
  be(true)
  const asked = answerRequests({ [saving]: true })
  await changeLanguage('el', {})
  expect(asked[0]).toMatchObject({ request: saving, body: 'el' })
  expect(loads).toEqual(['/el'])

  const error = vi.spyOn(notify, 'error').mockReturnValue(() => {})
  answerRequests({ [saving]: () => Response.json({}, { status: 500 }) })
  await changeLanguage('fr', {})
  // The only entry is still the one from the successful change above.
  expect(loads).toEqual(['/el'])
  expect(error).toHaveBeenCalledWith({ text: 'Server error' })
})

test('a public page opens in the new language even if the language can’t be saved', async () => {
  be(true)
  build.isWebsite = true
  window.history.replaceState(null, '', '/en/contact')
  answerRequests({ [saving]: () => Response.json({}, { status: 500 }) })
  await changeLanguage('fr', {})
  expect(loads).toEqual(['/fr/contact'])
})
