import { captchaRoutes } from './routes'

/** Stands for the captcha service: it takes everyone for a person. */
export const routes = [captchaRoutes]
