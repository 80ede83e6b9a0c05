/** A browser asks for permission only when the camera or microphone is used, so both are switched on for a moment. */
export const diagnostic: CordovaPlugins['diagnostic'] = {
  async requestCameraAuthorization(success) {
    const isGranted = async (devices: MediaStreamConstraints) => {
      const stream = await navigator.mediaDevices?.getUserMedia(devices).catch(() => undefined)
      stream?.getTracks().forEach((track) => track.stop())
      return !!stream
    }
    await isGranted({ audio: true })
    success((await isGranted({ video: true })) ? 'GRANTED' : 'DENIED')
  },
}
