import { exec } from './cordova'

type Success<Result = unknown> = (result: Result) => void
type Failure = (code: unknown) => void

/** Connects to a Cordova plugin that signs the user in with a Google, Apple or Quillo account. */
function createBridge(service: string) {
  const call = <Result>(action: string, args: unknown[], success: Success<Result>, failure: Failure) =>
    void exec<Result>(service, action, args).then(success, failure)

  // Cordova doesn't exist on the website's server.
  if (!import.meta.env.SSR)
    call(
      'ready',
      [],
      () => console.log(`${service} Ready OK`),
      (error) => console.log(`${service} Ready ERROR: ${error}`),
    )
  return {
    call,
    /** Lets the user sign in, and returns a code that our back end exchanges for a session. */
    loginWithScopes: (scopes: string[], success: Success<string | undefined>, failure: Failure) =>
      call('loginWithScopes', [scopes], success, failure),
  }
}

const quillo = createBridge('QuilloAuthPlugin')
const google = createBridge('GoogleAuthPlugin')
const apple = createBridge('AppleAuthPlugin')

export const quilloAuthPlugin = {
  loginWithScopes: quillo.loginWithScopes,
  config: (
    { clientId, countryCode }: { clientId: string; countryCode: string },
    success: Success,
    failure: Failure,
  ) => quillo.call('config', [clientId, countryCode], success, failure),
}

export const googleAuthPlugin = {
  loginWithScopes: google.loginWithScopes,
  config: (clientId: string, serverClientId: string, success: Success, failure: Failure) =>
    google.call('config', [clientId, serverClientId], success, failure),
}

export const appleAuthPlugin = { loginWithScopes: apple.loginWithScopes }

// These plugins are global variables, like Cordova's own plugins.
const globals = { quilloAuthPlugin, googleAuthPlugin, appleAuthPlugin }
Object.assign(globalThis, globals)

declare global {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface Window extends Readonly<typeof globals> {}
}
