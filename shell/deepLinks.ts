/*
 * Hands links to the app as absolute URLs, keeping them until it listens.
 */
import { createMailbox } from './mailbox'

const links = createMailbox<{ url: string }>('links')

export const deepLinks: Window['IonicDeeplink'] = { onDeepLink: links.listen }

export const openLink = (address: string) => links.deliver({ url: new URL(address, location.href).href })
