import * as Sentry from '@sentry/vue'
import type { App } from 'vue'
import type { Router } from 'vue-router'
import { config } from './config'
import { maskSecrets } from './masking'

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
      // The app reports its errors itself; a component's properties may hold anything about a person.
      Sentry.vueIntegration({
        tracingOptions: { trackComponents: true },
        attachErrorHandler: false,
        attachProps: false,
      }),
      Sentry.browserTracingIntegration({ router }),
      ...(mayRecord() ? [recording(ownHosts)] : []),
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
    beforeSend: withoutSecrets,
    beforeSendTransaction: withoutSecrets,
  })
  Sentry.addEventProcessor((event) => ({ ...event, server_name: serverName }))
}

/** A recording names the page's address, so none is made where that holds a secret. */
const mayRecord = () => maskSecrets(window.location.href) === window.location.href

/** What the screens show are people's chats and medical files: a recording shows only their shapes. */
function recording(ownHosts: string[]) {
  return Sentry.replayIntegration({
    maskAllText: true,
    maskAllInputs: true,
    blockAllMedia: true,
    networkDetailAllowUrls: ownHosts,
    networkCaptureBodies: false,
    beforeAddRecordingEvent: masked,
  })
}

const masked = <Value>(value: Value): Value => maskSecrets(value) as Value

export function withoutSecrets<Event extends Sentry.Event>(event: Event): Event {
  const { message, request, extra, breadcrumbs, exception, contexts, spans, transaction } = event
  return {
    ...event,
    ...masked({ message, request, extra, breadcrumbs, exception, contexts, spans, transaction }),
  }
}
