/*
 * Serves a browser script that defines `window.grecaptcha`, so pages can draw a captcha and get a
 * token without an outside service. The handler reads `script` only when a request comes, so the
 * constant may be declared below the route.
 */
import { scriptReply } from '../files/replies'
import { routes } from '../server/routes'

export const captchaRoutes = routes()

captchaRoutes.get('/_local/captcha.js', () => scriptReply(script))

/** How long a solved captcha stays valid, in milliseconds. */
const PASS_LASTS = 120_000

/**
 * A widget's id is its index in `widgets`, so the first one gets 0. A visible box is solved when
 * ticked and stays disabled until it expires or is reset. The reset cancels the timer, which would
 * otherwise wipe a newer token. An invisible widget draws nothing, is solved 100 ms after
 * `execute` and doesn't expire.
 */
const script = `{
  const widgets = []
  const solve = (widget) => {
    widget.token = 'local-' + Date.now() + '-' + Math.random().toString(36).slice(2)
    widget.callback()
  }
  // The visible captcha: a box that the visitor ticks.
  const drawBox = (container, widget, onExpired) => {
    const box = Object.assign(document.createElement('input'), { type: 'checkbox' })
    const label = document.createElement('label')
    label.style = 'display:inline-flex;gap:12px;align-items:center;padding:16px;border:1px solid #d0d5dd;border-radius:4px;background:#f9fafb;color:#1d2939'
    label.append(box, ' I am not a robot')
    container.append(label)
    let expiry
    widget.reset = () => {
      clearTimeout(expiry)
      box.checked = box.disabled = false
    }
    box.onchange = () => {
      box.disabled = true
      solve(widget)
      expiry = setTimeout(() => {
        widget.token = ''
        widget.reset()
        onExpired()
      }, ${PASS_LASTS})
    }
  }
  window.grecaptcha = {
    ready: (run) => run(),
    render(container, { size, callback, 'expired-callback': onExpired }) {
      const widget = { callback, token: '', reset() {} }
      if (size !== 'invisible') drawBox(container, widget, onExpired)
      return widgets.push(widget) - 1
    },
    execute: (id) => void setTimeout(solve, 100, widgets[id]),
    getResponse: (id) => widgets[id].token,
    reset(id) {
      widgets[id].token = ''
      widgets[id].reset()
    },
  }
}`
