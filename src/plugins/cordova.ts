declare global {
  /** The Cordova plugins under `cordova.plugins`. The modules in this folder add their types here. */
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface CordovaPlugins {}

  /**
   * Cordova's global object, through which the app uses the phone. In a browser, the folder `shell` provides a mock.
   */
  interface Cordova {
    exec(
      success: (result: unknown) => void,
      failure: (error: unknown) => void,
      service: string,
      action: string,
      args: unknown[],
    ): void
    platformId?: string
    plugins: CordovaPlugins
  }
  interface Window {
    cordova?: Cordova
  }
}

/** Returns Cordova's global object. Call this only after Cordova's event `deviceready`. */
export function getCordova(): Cordova {
  if (!window.cordova) throw new Error('Cordova is missing')
  return window.cordova
}

export type CordovaEvent = 'deviceready' | 'pause' | 'resume' | 'backbutton' | 'offline' | 'online'

/**
 * Listens to an event of Cordova, and returns a function that stops listening. A handler for `deviceready` is also
 * called if the event has already happened.
 */
export function onCordovaEvent(name: CordovaEvent, handler: (event: Event) => void): () => void {
  document.addEventListener(name, handler)
  return () => document.removeEventListener(name, handler)
}

/** Calls a function of one of the phone's native services through Cordova. */
export function exec<Result = unknown>(
  service: string,
  action: string,
  args: unknown[] = [],
): Promise<Result> {
  return new Promise((resolve, reject) => {
    if (!window.cordova) return reject(new Error(`Cordova is missing: ${service}.${action}`))
    window.cordova.exec((result) => resolve(result as Result), reject, service, action, args)
  })
}
