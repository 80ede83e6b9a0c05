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

/** Clients and specialists, one record a person: how they sign up and in, and how they are reached. */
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
