import { scriptReply } from '../files/replies'
import { routes } from '../server/routes'

export const captchaRoutes = routes()

captchaRoutes.get('/_local/captcha.js', () => scriptReply(script))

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
