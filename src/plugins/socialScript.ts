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
    /** The social network's script, once it has loaded. */
    FB?: {
      init(options: { appId?: string; xfbml: boolean; version: string }): void
      ui(post: FeedPost, onAnswer: () => void): void
    }
    /** That script calls it when it is ready. */
    fbAsyncInit?: () => void
  }
}

const id = 'facebook-jssdk'

/** Loads it once. Without an address there is only the stand-in that the local back end offers. */
export async function loadSocialScript(appId?: string): Promise<void> {
  if (window.FB || document.getElementById(id)) return
  window.fbAsyncInit = () => window.FB?.init({ appId, xfbml: true, version: 'v2.7' })
  await loadScript(settings.socialScript || '/_local/social.js', id)
}
