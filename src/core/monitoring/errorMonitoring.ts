import type { App } from 'vue'
import type { Router } from 'vue-router'
import { appInfo, buildKind, type AppInfo, type BuildKind } from '@/core/build'
import { config } from '@/core/config'
import { settings } from '@/core/settings'

export type ReportLevel = 'error' | 'warning'

const projectAddress = settings.monitoring.any || settings.monitoring[buildKind]

/** The service is big, so only a build that has somewhere to report to fetches it, while the app starts. */
const service = projectAddress ? import('./monitoringService') : undefined

/** Names of this build that every report carries. */
export function reportNames(
  kind: BuildKind,
  app: AppInfo,
  releaseName: string,
  page: { host: string; environment: string },
) {
  if (kind !== 'mobile') return { release: releaseName, environment: page.environment, serverName: page.host }
  const pushed = app.codePushedVersion ? `_CP_${app.codePushedVersion}` : ''
  return {
    release: `${app.platform}_${releaseName || app.version}_production${pushed}`,
    environment: 'production',
    serverName: `${app.platform}-${app.version}`,
  }
}

/** Reports the app's own errors from now on. Silent in a build without a monitoring address. */
export function initErrorMonitoring(app: App, router?: Router): void {
  if (!service) return

  app.config.errorHandler = (error, _component, info) => {
    console.error(error)
    reportError(error, { info })
  }
  const page = { host: window.location.hostname, environment: config.APP_ENV }
  const names = reportNames(buildKind, appInfo, settings.releaseName, page)
  void service.then(({ startMonitoring }) => startMonitoring({ dsn: projectAddress, app, router, ...names }))
}

/** Reports a message, with extra fields of its own. Secrets are masked. */
export function reportMessage(text: string, level: ReportLevel, extra?: Record<string, unknown>): void {
  void service?.then(({ captureMessage }) => captureMessage(text, { level, extra }))
}

export function reportError(error: unknown, extra?: Record<string, unknown>): void {
  void service?.then(({ captureException }) => captureException(error, { extra }))
}

/** Names the signed-in user in later reports; without one, nobody is named. */
export function setMonitoringUser(user?: { id: string }): void {
  void service?.then(({ setUser }) => setUser(user ?? null))
}
