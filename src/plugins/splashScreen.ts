interface SplashScreen {
  show(): void
  hide(): void
}

declare global {
  interface Navigator {
    /** The picture that covers the app while a page starts. */
    splashscreen?: SplashScreen
  }
}

export const splashScreen: SplashScreen = {
  show: () => navigator.splashscreen?.show(),
  hide: () => navigator.splashscreen?.hide(),
}
