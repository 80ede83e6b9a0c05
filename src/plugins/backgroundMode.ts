interface BackgroundMode {
  enable(): void
  disable(): void
}

declare global {
  interface CordovaPlugins {
    /** The Cordova plugin for running in the background. Missing on phones that don't allow it. */
    backgroundMode?: BackgroundMode
  }
}

/** Keeps the app running while the user has another app open. */
export const backgroundMode: BackgroundMode = {
  enable: () => window.cordova?.plugins.backgroundMode?.enable(),
  disable: () => window.cordova?.plugins.backgroundMode?.disable(),
}
