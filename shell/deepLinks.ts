import type { DeepLinkEvent } from '@/plugins/deepLinks'
import { createMailbox } from './mailbox'

const links = createMailbox<DeepLinkEvent>('links')

export const deepLinks: Window['IonicDeeplink'] = { onDeepLink: links.listen }

export function openLink(address: string) {
  const { href: url, host, pathname, search } = new URL(address, location.href)
  links.deliver({ url, host, path: pathname, queryString: search.slice(1) })
}
