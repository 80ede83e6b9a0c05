import { dialogs } from './dialogs'

/** The browser's own sharing; where it has none, the message to copy by hand. */
export const socialsharing: ShellPlugins['socialsharing'] = {
  shareWithOptions({ message }, success, failure) {
    if (!navigator.share) return dialogs.alert(message, success, 'Share')
    navigator.share({ text: message }).then(success, (error: Error) => {
      // Closing the sheet is no failure.
      if (error.name !== 'AbortError') failure(error)
    })
  },
}
