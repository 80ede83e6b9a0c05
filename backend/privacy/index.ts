import { privacyRoutes } from './routes'

/** A person takes her data away, or leaves. This subject reads the others, so none of them may import it. */
export const routes = [privacyRoutes]
