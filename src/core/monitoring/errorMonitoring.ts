import type { App } from 'vue'
import type { Router } from 'vue-router'
import { appInfo, buildKind, type AppInfo, type BuildKind } from '@/core/build'
import { config } from '@/core/config'
import { settings } from '@/core/settings'

export type ReportLevel = 'error' | 'warning'

const projectAddress = settings.monitoring.any || settings.monitoring[buildKind]

/** The monitoring library is big, so it is only loaded if there is an address to which errors are reported. */
const service = projectAddress ? import('./monitoringService') : undefined

/** The names of the release, the environment and the server that every error report contains. */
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

/** Starts to report the app's errors. It does nothing in a build without a monitoring address. */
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

/** Reports a message, with additional data if needed. Secrets are masked. */
export function reportMessage(text: string, level: ReportLevel, extra?: Record<string, unknown>): void {
  void service?.then(({ captureMessage }) => captureMessage(text, { level, extra }))
}

export function reportError(error: unknown, extra?: Record<string, unknown>): void {
  void service?.then(({ captureException }) => captureException(error, { extra }))
}

/** Adds the signed-in user's id to all later reports, or removes it if no user is given. */
export function setMonitoringUser(user?: { id: string }): void {
  void service?.then(({ setUser }) => setUser(user ?? null))
}
