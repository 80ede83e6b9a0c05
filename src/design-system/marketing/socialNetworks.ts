import { settings } from '@/core/settings'

/** Orvia's own pages on the social networks. `outline` is the icon's SVG path in a box of `width` × `height`. */
export const socialNetworks = [
  {
    name: 'Facebook',
    page: settings.socialPages.facebook,
    width: 10,
    height: 18,
    outline:
      'M3 18v-8H0V7h3V4.5C3 1.5 4.7 0 7.3 0 8.6 0 10 .2 10 .2V3H8.5C7 3 6.5 3.9 6.5 4.8V7h3.3l-.5 3H6.5v8z',
  },
  {
    name: 'Twitter',
    page: settings.socialPages.twitter,
    width: 16,
    height: 14,
    outline:
      'M16 1.7a6 6 0 0 1-1.9.5A3.4 3.4 0 0 0 15.6.4a6 6 0 0 1-2.1.8A3.3 3.3 0 0 0 7.9 4.2 9.3 9.3 0 0 1 1.1.7a3.4 3.4 0 0 0 1 4.5c-.5 0-1-.2-1.5-.4a3.4 3.4 0 0 0 2.6 3.3c-.5.1-1 .1-1.5 0a3.3 3.3 0 0 0 3.1 2.3A6.7 6.7 0 0 1 0 11.8 9.4 9.4 0 0 0 14.4 3.4a6 6 0 0 0 1.6-1.7z',
  },
  {
    name: 'LinkedIn',
    page: settings.socialPages.linkedIn,
    width: 14,
    height: 15,
    outline:
      'M.2 5h3v10h-3zM1.7 0a1.7 1.7 0 1 1 0 3.4 1.7 1.7 0 0 1 0-3.4zM5 5h2.9v1.4c.5-.9 1.5-1.6 2.9-1.6 2.6 0 3.2 1.7 3.2 4.2v6h-3V9.7c0-1.3-.2-2.3-1.5-2.3S8 8.4 8 9.7V15H5z',
  },
  {
    name: 'Instagram',
    page: settings.socialPages.instagram,
    width: 18,
    height: 18,
    outline:
      'M5 0h8a5 5 0 0 1 5 5v8a5 5 0 0 1-5 5H5a5 5 0 0 1-5-5V5a5 5 0 0 1 5-5zM5 2a3 3 0 0 0-3 3v8a3 3 0 0 0 3 3h8a3 3 0 0 0 3-3V5a3 3 0 0 0-3-3zM9 4.5a4.5 4.5 0 1 1 0 9 4.5 4.5 0 0 1 0-9zM9 6.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5zM13.8 3.2a1 1 0 1 1 0 2 1 1 0 0 1 0-2z',
  },
  {
    name: 'YouTube',
    page: settings.socialPages.youTube,
    width: 18,
    height: 13,
    outline: 'M3 0h12a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3V3a3 3 0 0 1 3-3zM7 3.5v6l5-3z',
  },
  {
    name: 'TikTok',
    page: settings.socialPages.tikTok,
    width: 18,
    height: 18,
    outline:
      'M9.5 0h3a4.5 4.5 0 0 0 4 4v3a7.5 7.5 0 0 1-4-1.3V12a6 6 0 1 1-6-6l1 .1v3.1a2.9 2.9 0 1 0 2 2.8z',
  },
]
