import { Refusal, routes } from './routes'
import type { State } from './state'

/** Stands for the captcha service: it takes everyone for a person. */
export const captchaRoutes = routes()

captchaRoutes.get('/_local/captcha.js', (c) =>
  c.body(script, 200, { 'Content-Type': 'text/javascript; charset=utf-8' }),
)

const script = `{
  const widgets = []
  const solve = (widget) => {
    widget.token = 'local-' + Date.now() + '-' + Math.random().toString(36).slice(2)
    widget.callback()
  }
  window.grecaptcha = {
    ready: (run) => run(),
    render: (container, { callback }) => widgets.push({ callback, token: '' }) - 1,
    execute: (id) => void setTimeout(solve, 100, widgets[id]),
    getResponse: (id) => widgets[id].token,
    reset: (id) => void (widgets[id].token = ''),
  }
}`

/** A form that anyone can send needs a token, a fresh one each time. */
export function checkCaptcha({ usedCaptchas }: State, token: unknown): void {
  if (typeof token !== 'string' || !token || usedCaptchas.has(token)) {
    throw new Refusal({ translationKey: 'public.login.alertCompleteRecaptcha' })
  }
  usedCaptchas.add(token)
}
