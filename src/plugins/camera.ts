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

/**
 * Makes the phone ask the user for access to the camera, and resolves whatever the answer is. It does nothing in a
 * browser, which asks as soon as the camera is used.
 */
export function requestCameraAuthorization(): Promise<unknown> {
  const diagnostic = window.cordova?.plugins.diagnostic
  if (!diagnostic) return Promise.resolve()
  return new Promise((resolve, reject) =>
    diagnostic.requestCameraAuthorization(resolve, reject, { externalStorage: false }),
  )
}

/** Stops a media stream, so that the camera and the microphone are switched off. */
export const releaseStream = (stream?: MediaStream) => stream?.getTracks().forEach((track) => track.stop())
