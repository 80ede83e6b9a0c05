import { captchaRoutes } from './routes'

/** A stand-in for the captcha service. It accepts every visitor as human. */
export const routes = [captchaRoutes]
