interface BackgroundMode {
  enable(): void
  disable(): void
}

declare global {
  interface CordovaPlugins {
    /** Only where the phone allows it. */
    backgroundMode?: BackgroundMode
  }
}

/** Keeps the app running while another is in front. */
export const backgroundMode: BackgroundMode = {
  enable: () => window.cordova?.plugins.backgroundMode?.enable(),
  disable: () => window.cordova?.plugins.backgroundMode?.disable(),
}
