import { profileRoutes } from './profile'
import { searchRoutes } from './search'
import { signInSlideRoutes } from './signInSlides'

/** The search for specialists, their public profiles, and the slides beside the sign-in form. */
export const routes = [searchRoutes, profileRoutes, signInSlideRoutes]
