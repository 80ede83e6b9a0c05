/*
 * Answers the app's public calls with fixed values, apart from the data layer, which looks up the
 * account.
 */
import { currentUser } from '../people/signedIn'
import { routes } from '../server/routes'

export const platformRoutes = routes()

for (const area of ['customer', 'specialist']) {
  platformRoutes.get(`/rest/v2/public/${area}/dataLayer`, (c) => {
    // The route does without `signedIn`, so a visitor gets `null` and `false` instead of a
    // refusal.
    const account = currentUser(c)
    return c.json({ userId: account?.uuid ?? null, loggedIn: !!account })
  })
}

platformRoutes.post('/rest/v2/public/cookieTracking', (c) => c.json(true))

platformRoutes.post('/rest/v2/public/getSettings', (c) =>
  c.json({
    Msg_Max_Length: 500,
    PROACTIVE_SEARCH_QUESTION_MIN_LENGTH: 50,
    fbAppID: 'local',
    GoogleMapsAPIKey: '',
  }),
)
