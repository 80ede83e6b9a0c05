/*
 * Gathers this folder's route groups and its panel into two lists, so that the code that sets up
 * the server needs no knowledge of the single modules. A module with new routes has to be added to
 * `routes` to be part of what this folder offers.
 */
import { messageSocketRoutes } from './messageSocket'
import { accountPanel } from './panel'
import { accountRoutes } from './routes/account'
import { personalDetailRoutes } from './routes/personalDetails'
import { phoneRoutes } from './routes/phone'
import { pictureRoutes } from './routes/pictures'
import { sessionRoutes } from './routes/session'
import { signUpRoutes } from './routes/signUp'
import { socialLoginRoutes } from './routes/socialLogin'
import { userRoutes } from './routes/user'
import { welcomeRoutes } from './routes/welcome'

/** The accounts of clients and specialists: signing up, logging in, personal details and the message socket. */
export const routes = [
  sessionRoutes,
  socialLoginRoutes,
  signUpRoutes,
  accountRoutes,
  personalDetailRoutes,
  phoneRoutes,
  pictureRoutes,
  welcomeRoutes,
  userRoutes,
  messageSocketRoutes,
]
export const panels = [accountPanel]
