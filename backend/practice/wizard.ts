import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'

export const wizardRoutes = routes()

wizardRoutes.get('/rest/v2/specWizard/lastSavedTab', signedIn, (c) =>
  c.text(c.var.user.wizardStep ?? 'terms0'),
)
