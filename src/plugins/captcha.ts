import { onBeforeUnmount, onMounted } from 'vue'
import { config } from '@/core/config'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { getI18n } from '@/core/sharedInstances'
import { loadScript } from './loadScript'

interface CaptchaService {
  /** Runs the function as soon as the service can render. */
  ready(run: () => void): void
  render(
    container: HTMLElement,
    options: {
      sitekey: string
      /** Without it the widget is a box to tick. */
      size?: 'invisible'
      badge: 'bottomleft'
      callback: () => void
      'error-callback'?: () => void
      'expired-callback'?: () => void
    },
  ): number
  execute(widget: number): void
  /** Empty while there is none. */
  getResponse(widget: number): string
  reset(widget: number): void
}

declare global {
  interface Window {
    grecaptcha?: CaptchaService
  }
}

const READY_WITHIN = 10_400

/** Without a key there is only the stand-in that the local back end offers. */
const scriptAddress = () =>
  config.RECAPTCHA_SITE_KEY ? 'https://www.google.com/recaptcha/api.js?render=explicit' : '/_local/captcha.js'

async function loadService(): Promise<CaptchaService> {
  if (!window.grecaptcha) await loadScript(scriptAddress())
  const service = window.grecaptcha
  if (!service) throw new Error(`${scriptAddress()} holds no captcha`)
  return new Promise((resolve) => service.ready(() => resolve(service)))
}

/** A connection that hangs must not hold the user for longer. */
const timeIsUp = () =>
  new Promise<never>((_, reject) =>
    setTimeout(() => reject(new Error('Recaptcha did not initialise!')), READY_WITHIN),
  )

const readyService = () => Promise.race([loadService(), timeIsUp()])

/**
 * Protects a form that strangers can send: `const token = await captcha.solve()` before each request. Without a token
 * the user has been told why. Show no spinner meanwhile: who leaves a challenge gets no answer and may press again.
 */
export function useCaptcha() {
  // Outside the form, whose views may come and go.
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

  /** Loads it once, and again after a failure. */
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
        // Each token is good for one request.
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

/** Draws the widget that a visitor ticks, and tells whenever it is passed or its pass has run out. */
export async function renderCaptchaBox(container: HTMLElement, onChange: (isPassed: boolean) => void) {
  const service = await readyService()
  const id = service.render(container, {
    sitekey: config.RECAPTCHA_SITE_KEY,
    badge: 'bottomleft',
    callback: () => onChange(true),
    'expired-callback': () => onChange(false),
  })
  return {
    token: () => service.getResponse(id),
    /** Each token is good for one request. */
    reset() {
      service.reset(id)
      onChange(false)
    },
  }
}
