declare global {
  interface CordovaPlugins {
    diagnostic?: {
      requestCameraAuthorization(
        success: (status: string) => void,
        failure: (error: unknown) => void,
        options: { externalStorage: boolean },
      ): void
    }
  }
}

/** Has the phone ask for the camera, and resolves whatever the answer is. Without a shell, the browser asks later. */
export function requestCameraAuthorization(): Promise<unknown> {
  const diagnostic = window.cordova?.plugins.diagnostic
  if (!diagnostic) return Promise.resolve()
  return new Promise((resolve, reject) =>
    diagnostic.requestCameraAuthorization(resolve, reject, { externalStorage: false }),
  )
}

/** Switches off the camera and the microphone that feed it. */
export const releaseStream = (stream?: MediaStream) => stream?.getTracks().forEach((track) => track.stop())
