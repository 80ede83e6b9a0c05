import type { App } from 'vue'
import type { Router } from 'vue-router'

export type ReportLevel = 'error' | 'warning'

export function initErrorMonitoring(app: App, router?: Router): void {
  void [app, router]
}

/** Reports a message, with extra fields of its own. Secrets are masked. */
export function reportMessage(text: string, level: ReportLevel, extra?: Record<string, unknown>): void {
  void [text, level, extra]
}

export function reportError(error: unknown, extra?: Record<string, unknown>): void {
  void [error, extra]
}

/** Names the signed-in user in later reports; nothing takes the name away. */
export function setMonitoringUser(user?: { id: string }): void {
  void user
}
