import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'

export const scaleRoutes = routes()

/** Companies ask their people how they are. */
scaleRoutes.get('/api/assessment/campaign/user', signedIn, (c) =>
  c.json(c.var.user.details.businessUnit ? [wellbeingCampaign] : []),
)
const wellbeingCampaign = {
  name: 'How are you at work?',
  description: 'Ten questions, five minutes, just for you.',
  url: 'wellbeing-at-work',
  slug: 'burnout',
}
scaleRoutes.post('/api/assessment/respondent/linkToUser', signedIn, (c) => c.json(true))
