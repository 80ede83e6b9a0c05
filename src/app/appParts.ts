import type { App, Component, Plugin } from 'vue'
import type { Router } from 'vue-router'
import type { Translator } from '@/core/sharedInstances'

/** The parts in which the signed-in app and the video session's app differ. */
export interface AppParts {
  root: Component
  createRouter: (translator: Translator) => Router
  /** Loads a path's screen early, while the session is still being checked. */
  fetchScreen?: (path: string, translator: Translator) => Promise<unknown>
  /** Sends further requests that the first screen needs, in parallel with the request for the user's details. */
  prefetch?: () => void
  /** Further Vue plugins, besides those that `installServices` always installs. */
  services?: Plugin[]
  /** Starts what runs in the background. It is called once the first screen is shown. */
  run?: (app: App, router: Router) => void
}
