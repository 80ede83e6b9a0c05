import * as Sentry from '@sentry/vue'
import type { App } from 'vue'
import type { Router } from 'vue-router'
import { config } from '@/core/config'
import { holdsSecret, maskSecrets } from './masking'

export { captureException, captureMessage, setUser } from '@sentry/vue'

interface MonitoringOptions {
  dsn: string
  app: App
  router?: Router
  release: string
  environment: string
  serverName: string
}

export function startMonitoring({
  dsn,
  app,
  router,
  release,
  environment,
  serverName,
}: MonitoringOptions): void {
  const ownHosts = [config.APP_BASE_DOMAIN, config.WEBSITE_BASE_DOMAIN].filter(Boolean)

  Sentry.init({
    dsn,
    app,
    release,
    environment,
    integrations: [
      // `attachErrorHandler` is off, because `initErrorMonitoring` already reports Vue's errors. `attachProps` is off,
      // because props may contain personal data.
      Sentry.vueIntegration({
        tracingOptions: { trackComponents: true },
        attachErrorHandler: false,
        attachProps: false,
      }),
      // A report of a long animation frame would contain the page's whole URL.
      Sentry.browserTracingIntegration({ router, enableLongAnimationFrame: false }),
      ...(mayRecord(window.location.href) ? [recording(ownHosts)] : []),
    ],
    tracePropagationTargets: ownHosts,
    tracesSampleRate: 1,
    replaysSessionSampleRate: 0.1,
    replaysOnErrorSampleRate: 1,
    dataCollection: {
      userInfo: false,
      cookies: false,
      httpHeaders: false,
      httpBodies: [],
      urlQueryParams: false,
    },
    beforeSendSpan: (span) => masked({ ...span, attributes: withoutValues(span.attributes) }),
  })
  router?.beforeEach(({ fullPath }) => {
    if (!mayRecord(fullPath)) void Sentry.getReplay()?.stop()
  })
  Sentry.addEventProcessor((event) => ({ ...event, server_name: serverName }))
  // Unlike `beforeSend`, this event also comes for the reports that belong to recordings. By then, logged objects are
  // plain data without cycles. The listener's result is ignored, so the report itself must be changed.
  Sentry.getClient()?.on('postprocessEvent', (report) => Object.assign(report, withoutSecrets(report)))
}

/**
 * Whether a page may be recorded. A recording contains the page's URL, so the URL must not hold a secret, or what was
 * typed into the blog's search (`s`).
 */
const mayRecord = (address: string) => !holdsSecret(address) && !/[?&]s=[^&#]/.test(address)

/**
 * Removes the values of route parameters and queries from a navigation's report. One of them can be the token that
 * opens somebody's test result.
 */
const withoutValues = <Value>(attributes: Record<string, Value> = {}) =>
  Object.fromEntries(
    Object.entries(attributes).filter(([name]) => !/^(query|params|url\.path\.parameter)\./.test(name)),
  )

/** Records what users do, without any text or picture: the screens show chats and medical files. */
function recording(ownHosts: string[]) {
  const replay = Sentry.replayIntegration({
    maskAllText: true,
    // `data-tst` can contain the answer that the user has chosen.
    maskAttributes: ['title', 'placeholder', 'aria-label', 'data-tst'],
    maskAllInputs: true,
    blockAllMedia: true,
    // Even without texts, the pressed button shows an answer in a health test, and a colour shows a score. Some answers
    // are chosen in a menu or a calendar, which open outside the test's page.
    block: ['.wizard-page', '.heat-map', '.q-menu', '.q-date'],
    networkDetailAllowUrls: ownHosts,
    networkCaptureBodies: false,
    beforeAddRecordingEvent: masked,
  })
  // The pointer's place would show the answer, too. The package leaves it out on iPhones, but has no option for it.
  Object.assign(replay['_recordingOptions'], { sampling: { mousemove: false } })
  return replay
}

const masked = <Value>(value: Value): Value => maskSecrets(value) as Value

export function withoutSecrets<Event extends Sentry.Event>(event: Event): Event {
  const { message, request, extra, breadcrumbs, exception, contexts, transaction } = event
  return { ...event, ...masked({ message, request, extra, breadcrumbs, exception, contexts, transaction }) }
}
