interface BackgroundMode {
  enable(): void
  disable(): void
}

declare global {
  interface Shell {
    plugins?: { backgroundMode?: BackgroundMode }
  }
}

/** Keeps the app running while another is in front, where the phone can. */
export const backgroundMode: BackgroundMode = {
  enable: () => window.cordova?.plugins?.backgroundMode?.enable(),
  disable: () => window.cordova?.plugins?.backgroundMode?.disable(),
}
