import { signedIn } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { routes } from '../server/routes'
import { scales } from './seed'

export const scaleRoutes = routes()

scaleRoutes.get('/api/assessment/scale/all', (c) =>
  c.json(
    scales.map(({ name, ...scale }, place) => ({
      ...scale,
      id: place + 1,
      name: textFor(c)(name),
      photo: scale.code.toLowerCase(),
    })),
  ),
)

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
