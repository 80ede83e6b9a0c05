import { settings } from '@/core/settings'
import { loadScript } from './loadScript'

interface FeedPost {
  method: 'feed'
  name: string
  link: string
  picture: string
  caption: string
}

declare global {
  interface Window {
    /** The social network's functions. Its script defines them when it is loaded. */
    FB?: {
      init(options: { appId?: string; xfbml: boolean; version: string }): void
      ui(post: FeedPost, onAnswer: () => void): void
    }
    /** The social network's script calls this function when it is ready. */
    fbAsyncInit?: () => void
  }
}

const id = 'facebook-jssdk'

/**
 * Loads the social network's script once. Its functions need the app id, so nothing is loaded without one. Without a URL
 * in the settings, the local back end provides a mock.
 */
export async function loadSocialScript(appId?: string): Promise<void> {
  if (!appId || window.FB || document.getElementById(id)) return
  window.fbAsyncInit = () => window.FB?.init({ appId, xfbml: true, version: 'v2.7' })
  await loadScript(settings.socialScript || '/_local/social.js', id)
}
