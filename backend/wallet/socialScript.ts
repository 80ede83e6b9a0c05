import { scriptReply } from '../files/replies'
import { routes } from '../server/routes'

/** Simulates Facebook's script for sharing a link. Instead of posting the link, it shows the link in a dialog. */
export const socialScriptRoutes = routes()

socialScriptRoutes.get('/_local/social.js', () => scriptReply(script))

const script = `{
  window.FB = {
    init() {},
    ui: ({ link, caption }, onAnswer) =>
      navigator.notification.alert(link + '\\n\\n' + caption, onAnswer, 'Post to your feed'),
  }
  window.fbAsyncInit?.()
}`
