/*
 * Imitates sign-in plugins with a dialog that lists the demo accounts of the local server.
 * `signInServices` maps service names to actions, and `loginWithScopes` opens the dialog through
 * `askForAccount`. Its promise resolves to a text with provider and email, or rejects with one of
 * the provider's error codes.
 */
import { draw, element } from './screen'

interface Provider {
  name: string
  /** The error codes that the app gets when the user cancels, and when signing in fails. */
  cancelled: number
  failed: number
}

/** Stands in for the login page of Google or another provider. The user picks a demo account or cancels. */
async function askForAccount({ name, cancelled, failed }: Provider): Promise<string> {
  const reply = await fetch('/_local.json')
  const { accounts }: { accounts: { case: string; email: string }[] } = await reply.json()
  const choice = element(
    'select',
    { ariaLabel: 'Account' },
    ...accounts.map((account) => element('option', { value: account.email }, account.case)),
  )

  return new Promise((resolve, reject) => {
    const dialog = draw(
      element(
        'dialog',
        {},
        element('h2', {}, `Sign in with ${name}`),
        element('p', {}, choice),
        element(
          'footer',
          {},
          element('button', { onclick: () => dialog.close() }, 'Cancel'),
          element('button', { onclick: () => dialog.close('fail') }, 'Fail'),
          element('button', { onclick: () => dialog.close('go') }, 'Sign in'),
        ),
      ),
    )
    // Every way to close the dialog ends here, so the promise is settled once. Only "go" signs in
    // and "fail" gives the failure code. Anything else, such as the Esc key, counts as cancelled.
    dialog.onclose = () => {
      dialog.remove()
      // For Google, the result is "google:" followed by the email of the chosen account.
      if (dialog.returnValue === 'go') resolve(`${name.toLowerCase()}:${choice.value}`)
      else reject(dialog.returnValue === 'fail' ? failed : cancelled)
    }
    dialog.showModal()
  })
}

const service = (provider: Provider) => ({
  ready: () => 'OK',
  config: () => 'OK',
  loginWithScopes: () => askForAccount(provider),
})

/**
 * The platform matters only for Google's codes: a cancelled login gives 12501 on Android and -5
 * otherwise.
 */
export const signInServices = (isAndroid: boolean) => ({
  QuilloAuthPlugin: service({ name: 'Quillo', cancelled: 0, failed: 500 }),
  GoogleAuthPlugin: service({
    name: 'Google',
    cancelled: isAndroid ? 12501 : -5,
    failed: isAndroid ? 12500 : -1,
  }),
  AppleAuthPlugin: service({ name: 'Apple', cancelled: 1001, failed: 1000 }),
})
