import { dialogs } from './dialogs'

/** Opens the browser's own share sheet. If it has none, a dialog shows the message, to be copied by hand. */
export const socialsharing: ShellPlugins['socialsharing'] = {
  shareWithOptions({ message }, success, failure) {
    if (!navigator.share) return dialogs.alert(message, success, 'Share')
    navigator.share({ text: message }).then(success, (error: Error) => {
      // Closing the share sheet is no failure.
      if (error.name !== 'AbortError') failure(error)
    })
  },
}
