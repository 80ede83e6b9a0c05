import { profileRoutes } from './profile'
import { searchRoutes } from './search'
import { signInSlideRoutes } from './signInSlides'

/** Finding a specialist, and reading about one. */
export const routes = [searchRoutes, profileRoutes, signInSlideRoutes]
