import { addressesOf, routesOf } from './everyRoute/addresses'
import { createInspector } from './everyRoute/inspector'
import { expect, logIn, test } from './support'

/** Each walk is cut into `shares`, so that the workers can take them side by side. */
const walks: [who: 'client' | 'specialist' | 'visitor', backEnd: 'answers' | 'fails', shares: number][] = [
  ['client', 'answers', 3],
  ['specialist', 'answers', 3],
  ['client', 'fails', 2],
  ['specialist', 'fails', 2],
  ['visitor', 'answers', 1],
  ['visitor', 'fails', 1],
]

/** Each is an app of its own, with one screen. */
const videoPages = ['/customer-videoconference', '/provider-videoconference']

// A finding names its address, which says more than a trace of forty screens.
test.use({ trace: 'off' })
test.describe.configure({ timeout: 600_000 })

for (const [who, backEnd, shares] of walks) {
  for (let share = 0; share < shares; share++) {
    test(`every route is sound for a ${who} while the back end ${backEnd} (${share + 1} of ${shares})`, async ({
      page,
      origin,
    }) => {
      const isSignedIn = who !== 'visitor'
      if (isSignedIn) {
        await logIn(page, who)
        await expect(page).toHaveURL(/customer|provider/)
      } else await page.goto('/')
      const allRoutes = [...(await routesOf(page)), ...(isSignedIn ? videoPages : [])]
      const routes = allRoutes.filter((_, index) => index % shares === share)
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
