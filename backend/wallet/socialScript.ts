import { scriptReply } from '../files/replies'
import { routes } from '../server/routes'

/** Stands in for the social network's script. Its feed dialog shows what would be posted. */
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
