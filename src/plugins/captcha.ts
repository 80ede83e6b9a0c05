import { onBeforeUnmount, onMounted } from 'vue'
import { config } from '@/core/config'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { getI18n } from '@/core/sharedInstances'
import { settings } from '@/core/settings'
import { loadScript } from './loadScript'

interface CaptchaService {
  /** Calls the function as soon as the service can render widgets. */
  ready(run: () => void): void
  render(
    container: HTMLElement,
    options: {
      sitekey: string
      /** The kind of widget. By default, it is a checkbox. */
      size?: 'invisible'
      badge: 'bottomleft'
      callback: () => void
      'error-callback'?: () => void
      'expired-callback'?: () => void
    },
  ): number
  execute(widget: number): void
  /** The token, or an empty text if there is none. */
  getResponse(widget: number): string
  reset(widget: number): void
}

declare global {
  interface Window {
    grecaptcha?: CaptchaService
  }
}

const TIMEOUT = 10_400

/** The URL of the captcha's script. Without a site key, the local back end provides a mock. */
const scriptAddress = () =>
  config.RECAPTCHA_SITE_KEY ? 'https://www.google.com/recaptcha/api.js?render=explicit' : '/_local/captcha.js'

async function loadService(): Promise<CaptchaService> {
  // The script defines `grecaptcha`, and loads a second script, which adds `render`. If that one was lost, both are
  // loaded again.
  if (!window.grecaptcha?.render) await loadScript(scriptAddress())
  const service = window.grecaptcha
  if (!service) throw new Error(`${scriptAddress()} holds no captcha`)
  return new Promise((resolve) => service.ready(() => resolve(service)))
}

/** Rejects after a while, so that a hanging connection doesn't keep the user waiting. */
const rejectAfterTimeout = () =>
  new Promise<never>((_, reject) =>
    setTimeout(() => reject(new Error('Recaptcha did not initialise!')), TIMEOUT),
  )

const readyService = () => Promise.race([loadService(), rejectAfterTimeout()])

/**
 * Protects a form that visitors can send. Call `const token = await captcha.solve()` before each request. If there is
 * no token, the user has already been told why. Don't show a spinner or disable the button while you wait: if the user
 * closes the captcha's question, the promise never settles, and the user must be able to try again.
 */
export function useCaptcha() {
  // The widget isn't placed in the form, because the form may render its elements again.
  const container = document.createElement('div')
  let widget: Promise<{ service: CaptchaService; id: number }> | undefined
  let answer: (isSolved: boolean) => void = () => {}

  async function render() {
    const service = await readyService()
    const id = service.render(container, {
      sitekey: config.RECAPTCHA_SITE_KEY,
      size: 'invisible',
      badge: 'bottomleft',
      callback: () => answer(true),
      'error-callback': () => answer(false),
    })
    return { service, id }
  }

  /** Renders the widget once. After a failure, the next call tries again. */
  function prepare() {
    widget ??= render()
    widget.catch(() => (widget = undefined))
    return widget
  }

  async function solve(): Promise<string | undefined> {
    try {
      const { service, id } = await loadingOverlay.during(prepare())
      const isSolved = await new Promise<boolean>((resolve) => {
        answer = resolve
        // A token is only valid for one request, so each call needs a new one.
        service.reset(id)
        service.execute(id)
      })
      if (!isSolved) throw new Error('The captcha lost its connection')
      const token = service.getResponse(id)
      container.style.visibility = 'hidden'
      if (token) return token
      hint.notice({ title: getI18n().t('public.login.alertCompleteRecaptcha') })
    } catch (error) {
      console.error(error)
      hint.error({ title: getI18n().t('generic.somePartsFailedToLoad') })
    }
  }

  onMounted(() => {
    document.body.append(container)
    prepare().catch(console.error)
  })
  onBeforeUnmount(() => container.remove())

  return { solve }
}

/**
 * Renders a captcha with a checkbox. `onChange` is called when the visitor has passed it, and when the token has
 * expired.
 */
export async function renderCaptchaBox(container: HTMLElement, onChange: (isPassed: boolean) => void) {
  const service = await readyService()
  const id = service.render(container, {
    sitekey: settings.captchaBoxKey || config.RECAPTCHA_SITE_KEY,
    badge: 'bottomleft',
    callback: () => onChange(true),
    'expired-callback': () => onChange(false),
  })
  return {
    token: () => service.getResponse(id),
    /** Call this after each request, because a token is only valid once. */
    reset() {
      service.reset(id)
      onChange(false)
    },
  }
}
