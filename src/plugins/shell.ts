declare global {
  /** What plugins add under `cordova.plugins`; each declares its own. */
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface CordovaPlugins {}

  /** The phone's shell, as `cordova.js` offers it; a browser gets a stand-in from the local server. */
  interface Shell {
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
    cordova?: Shell
  }
}

/** The shell, for callers that run only once it is ready. */
export function readyShell(): Shell {
  if (!window.cordova) throw new Error("The phone's shell is missing")
  return window.cordova
}

export type ShellEvent = 'deviceready' | 'pause' | 'resume' | 'backbutton' | 'offline' | 'online'

/** Listens to the shell; gives back the function that ends it. `deviceready` also reaches those who come late. */
export function onShellEvent(name: ShellEvent, handler: (event: Event) => void): () => void {
  document.addEventListener(name, handler)
  return () => document.removeEventListener(name, handler)
}

/** Sends a command to one of the shell's own services. */
export function exec<Result = unknown>(
  service: string,
  action: string,
  args: unknown[] = [],
): Promise<Result> {
  return new Promise((resolve, reject) => {
    if (!window.cordova) return reject(new Error(`The phone's shell is missing: ${service}.${action}`))
    window.cordova.exec((result) => resolve(result as Result), reject, service, action, args)
  })
}
