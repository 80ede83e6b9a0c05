import type { App } from 'vue'
import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { loadPage } from './navigation'

/** The specialist whom the back end has found for a client's answers, or the reason why there is none. */
export interface MatchingResult {
  matchedSpecialistId?: string | number
  errorMessage?: string
}

/** Opens the chat with the specialist who was found. If there is none, opens the home page, which shows the reason. */
export function matchingCallback({ matchedSpecialistId, errorMessage }: MatchingResult): void {
  if (matchedSpecialistId) matchingSuccessCallback({ userId: matchedSpecialistId })
  else if (errorMessage) matchingErrorCallback(errorMessage)
  else reportMessage('Matching callback called with no matchedSpecialistId or matchError', 'error')
}

function matchingSuccessCallback({ userId }: { userId: string | number }): void {
  loadPage(`/customer/messages?matchedSpecialistId=${encodeURIComponent(userId)}`)
}

function matchingErrorCallback(errorText: string): void {
  loadPage(`/customer/?matchedError=${encodeURIComponent(errorText)}`)
}

const globals = {
  $matchingCallback: matchingCallback,
  $matchingSuccessCallback: matchingSuccessCallback,
  $matchingErrorCallback: matchingErrorCallback,
}

type Globals = typeof globals

declare module 'vue' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface ComponentCustomProperties extends Globals {}
}

export const matchingCallbacks = {
  install: (app: App) => void Object.assign(app.config.globalProperties, globals),
}
