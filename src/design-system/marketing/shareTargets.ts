/*
 * Supplies what share links need: a fixed list of networks, each with its sharing page and look,
 * and the address to share. `shareAddress` works the address out from the current path when it is
 * called, so it has to be called again after a navigation. The two parts are independent, and a
 * caller joins them by appending the address to a network's `page`.
 */
import { config } from '@/core/config'
import { pagePath } from '@/core/navigation/page'
import { getI18n } from '@/core/sharedInstances'

export interface Network {
  key: 'facebook' | 'twitter' | 'linkedIn' | 'reddit'
  label: string
  /** The URL of the network's page for sharing. The URL to share is appended to it. */
  page: string
  color: string
  /** The icon as an SVG path in a box of 24 × 24. */
  outline: string
}

/**
 * Each `page` ends in an open query parameter, `u=` or `url=`. The appended URL must be
 * percent-encoded, or an `&` in it would end the value early.
 */
export const networks: Network[] = [
  {
    key: 'facebook',
    label: 'Facebook',
    page: 'https://www.facebook.com/sharer/sharer.php?u=',
    color: '#1877f2',
    outline:
      'M9.5 22v-9H6.5V9h3V6.7c0-3.4 2-5.2 5.1-5.2 1.2 0 2.3.1 2.9.2V5h-2c-1.6 0-2 .8-2 1.9V9h3.8l-.5 4h-3.3v9z',
  },
  {
    key: 'twitter',
    label: 'Twitter',
    page: 'https://twitter.com/intent/tweet?url=',
    color: '#1789dc',
    outline:
      'M22.5 5.6a8 8 0 0 1-2.3.7c.8-.5 1.4-1.3 1.7-2.2-.8.5-1.6.8-2.5 1A4.1 4.1 0 0 0 12.3 9C8.8 8.8 5.7 7.1 3.7 4.6c-1 1.8-.6 4.2 1.3 5.5-.7 0-1.3-.2-1.9-.5 0 2 1.4 3.7 3.3 4.1-.6.2-1.2.2-1.8.1.5 1.6 2 2.8 3.8 2.9A8.3 8.3 0 0 1 2 18.5 11.8 11.8 0 0 0 20.3 8c.9-.6 1.6-1.5 2.2-2.4z',
  },
  {
    key: 'linkedIn',
    label: 'LinkedIn',
    page: 'https://www.linkedin.com/sharing/share-offsite/?url=',
    color: '#2786e0',
    outline:
      'M3 9h4v12H3zM5 2.8a2.2 2.2 0 1 1 0 4.4 2.2 2.2 0 0 1 0-4.4zM9.5 9h3.8v1.7c.7-1.2 2-2 3.8-2 3.3 0 4.4 2 4.4 5.3v7h-4v-6.3c0-1.6-.5-2.7-1.9-2.7-1.6 0-2.1 1.2-2.1 2.7V21h-4z',
  },
  {
    key: 'reddit',
    label: 'Reddit',
    page: 'https://www.reddit.com/submit?url=',
    color: '#f23d00',
    outline:
      'M12 8c5.2 0 9.5 2.8 9.5 6.5S17.2 21 12 21s-9.5-2.8-9.5-6.5S6.8 8 12 8zM8.3 11.8a1.7 1.7 0 1 0 0 3.4 1.7 1.7 0 0 0 0-3.4zM15.7 11.8a1.7 1.7 0 1 0 0 3.4 1.7 1.7 0 0 0 0-3.4zM8 17.2c2.3 2 5.7 2 8 0l-.8-.9c-1.9 1.5-4.5 1.5-6.4 0zM11.3 7.4l1.3-4.8 3.3.8-.3 1.2-2.1-.5-.9 3.3zM17.5 2.2a1.9 1.9 0 1 1 0 3.8 1.9 1.9 0 0 1 0-3.8z',
  },
]

/** The URL of the current page on the public website, where anyone can read it. */
export function shareAddress(): string {
  const path = pagePath()
  // The slashes on both sides make this match a whole path segment, so "/customers/" doesn't
  // count.
  const area = ['customer', 'provider'].find((name) => path.includes(`/${name}/`))
  // With the locale "en", "/customer/tests" becomes "/en/tests". A path outside both areas is
  // appended unchanged.
  return config.WEBSITE_BASE_PATH + (area ? path.replace(area, getI18n().locale.value) : path)
}
