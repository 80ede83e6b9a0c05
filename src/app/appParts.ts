import type { App, Component, Plugin } from 'vue'
import type { Router } from 'vue-router'
import type { Translator } from '@/core/sharedInstances'

/** What sets an app apart. Each is fetched only where it is used. */
export interface AppParts {
  root: Component
  createRouter: (translator: Translator) => Router
  /** Fetches the screen of a path while the session is checked. */
  fetchScreen?: (path: string, translator: Translator) => Promise<unknown>
  /** Sends, beside the request for the user's details, those that the first screen waits for too. */
  askAhead?: () => void
  /** Services that only this app has. */
  services?: Plugin[]
  /** What runs beside the screens once they show. */
  run?: (app: App, router: Router) => void
}
