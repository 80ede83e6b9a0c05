/*
 * Answers what the home pages ask, for the most part with fixed values such as zero counts and
 * empty lists. The data layer and the campaign look at the account, and the newsletter form is the
 * one route here that causes something, a mail.
 */
import { send } from '../outbox'
import { routes, signedIn } from '../routes'

/**
 * What both homes ask as soon as they open. Nobody has appointments, messages or credits yet;
 * each answer moves to its subject's own file when that subject keeps state.
 */
export const homeRoutes = routes()

// Both areas get the same answer from their own path.
for (const area of ['customer', 'specialist']) {
  homeRoutes.get(`/rest/v2/public/${area}/dataLayer`, (c) => {
    const { account } = c.var
    // A visitor is no error here: the reply has a null userId and loggedIn false.
    return c.json({ userId: account?.details.uuid ?? null, loggedIn: !!account })
  })
}

homeRoutes.get('/rest/v2/public/freeMeeting', (c) => c.json({}))
homeRoutes.get('/rest/v2/public/getHelp', (c) => c.json({}))
homeRoutes.post('/rest/v2/public/cookieTracking', (c) => c.json(true))
homeRoutes.post('/form/submit', async (c) => {
  const form = await c.req.formData()
  const to = String(form.get('mauticform[email]'))
  // The mail goes to the address typed in the form, which needs no account.
  send(c.var.state, { kind: 'mail', to, text: 'Welcome! Our next newsletter comes on Sunday.' })
  return c.json(true)
})
homeRoutes.post('/rest/v2/public/getSettings', (c) =>
  c.json({
    Msg_Max_Length: 500,
    PROACTIVE_SEARCH_QUESTION_MIN_LENGTH: 50,
    fbAppID: '',
    GoogleMapsAPIKey: '',
  }),
)

homeRoutes.get('/rest/v2/appointment/info/:role/nextRelevantAppointments', signedIn, (c) =>
  c.json({ count: 0, isStartable: false, appUuid: null }),
)
homeRoutes.get('/rest/v2/account/:role/unreadMessagesCount', signedIn, (c) => c.json(0))
homeRoutes.get('/rest/v2/client/showMessageNotification', signedIn, (c) => c.json(true))
homeRoutes.get('/rest/clientDashboard/proactiveSearchNotifications', signedIn, (c) => c.json([]))

homeRoutes.get('/rest/v2/user/details/credits', signedIn, (c) =>
  c.json({ credit: 0, creditCount: 0, creditPending: 0, creditPendingCount: 0, credits: [] }),
)

/** Companies ask their people how they are. */
homeRoutes.get('/api/assessment/campaign/user', signedIn, (c) =>
  c.json(c.var.user.details.businessUnit ? [wellbeingCampaign] : []),
)
/**
 * Declared below the route that uses it, which works because the handler first reads it when a
 * request comes.
 */
const wellbeingCampaign = {
  name: 'How are you at work?',
  description: 'Ten questions, five minutes, just for you.',
  url: 'wellbeing-at-work',
  slug: 'burnout',
}
homeRoutes.post('/api/assessment/respondent/linkToUser', signedIn, (c) => c.json(true))
