import { addressesOf, routesOf } from './everyRoute/addresses'
import { createInspector } from './everyRoute/inspector'
import { enterCredentials, expect, test } from './support'

interface Walk {
  who: 'client' | 'specialist' | 'visitor'
  site: 'app' | 'website'
  backEnd: 'answers' | 'fails'
  /** The routes are divided into this number of tests, which can run at the same time. */
  shares: number
  /** Only routes that match are tested. By default, all are. */
  routes?: RegExp
}

/** Pages of the client's area that the website also shows to visitors. The tests as a visitor cover them. */
const publicScreens =
  '404|a|automated-matching|blog|booking|campaign|education-hub|free-meeting|get-help|help-store|help-store-search|' +
  'helpline|how-it-works|psychotherapy-sessions-subscription|self-help|tests|vouchers-shop'

/** All routes except the specialists' area, from which clients are redirected. */
const clientRoutes = /^(?!\/provider(\/|$))/

const walks: Walk[] = [
  { who: 'client', site: 'app', backEnd: 'answers', shares: 3, routes: clientRoutes },
  { who: 'specialist', site: 'app', backEnd: 'answers', shares: 3 },
  { who: 'client', site: 'app', backEnd: 'fails', shares: 2, routes: clientRoutes },
  { who: 'specialist', site: 'app', backEnd: 'fails', shares: 2 },
  { who: 'visitor', site: 'app', backEnd: 'answers', shares: 1 },
  { who: 'visitor', site: 'app', backEnd: 'fails', shares: 1 },
  { who: 'visitor', site: 'website', backEnd: 'answers', shares: 3, routes: /^\/:/ },
  { who: 'visitor', site: 'website', backEnd: 'fails', shares: 1, routes: /^\/:/ },
  {
    who: 'client',
    site: 'website',
    backEnd: 'answers',
    shares: 1,
    routes: RegExp(`^/customer(?!/(${publicScreens})(/|$))`),
  },
  { who: 'specialist', site: 'website', backEnd: 'answers', shares: 1, routes: /^\/provider/ },
]

/** The pages for video sessions. They are separate apps, so the router doesn't list them. */
const videoPages = ['/customer-videoconference', '/provider-videoconference']

// Every problem is reported with its URL. A trace of all pages would be large and less helpful.
test.use({ trace: 'off' })
test.describe.configure({ timeout: 600_000 })

for (const { who, site, backEnd, shares, routes: wanted = /./ } of walks) {
  for (let share = 0; share < shares; share++) {
    const part = `part ${share + 1} of ${shares}`
    test(`every route of the ${site} works for a ${who} when the back end ${backEnd} (${part})`, async ({
      page,
      origin: app,
      website,
    }) => {
      const origin = site === 'app' ? app : website
      const isSignedIn = who !== 'visitor'
      if (isSignedIn) {
        await page.goto(`${origin}/en/login`)
        await enterCredentials(page, who)
        await expect(page).toHaveURL(/customer|provider/)
      } else await page.goto(origin)
      const allRoutes = [...(await routesOf(page)), ...(isSignedIn ? videoPages : [])]
      const routes = allRoutes
        .filter((route) => wanted.test(route))
        .filter((_, index) => index % shares === share)
      await page.goto('about:blank')

      const inspect = await createInspector(page, { origin, isSignedIn, backEndFails: backEnd === 'fails' })
      const findings: string[] = []
      for (const route of routes) {
        for (const address of addressesOf(route)) {
          const missing = /:\w+/.exec(address)?.[0]
          const found = missing
            ? [`${missing} has no value in everyRoute/samples.ts`]
            : await inspect(address)
          const place = address === route ? route : `${route} as ${address}`
          findings.push(...found.map((finding) => `${place}: ${finding}`))
        }
      }
      expect(findings).toEqual([])
    })
  }
}
