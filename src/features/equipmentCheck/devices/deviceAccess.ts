/*
 * Asks the browser for cameras and microphones and describes them for the device test.
 * `probeMediaAccess` should run before `listDevices`, because browsers withhold names and ids
 * until access is granted. Streams opened for the probe are released at once, since only the
 * permission matters. The ids chosen by the user are kept in local storage, one for each kind.
 */
import { pageProtocol } from '@/core/navigation/page'
import { getI18n } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { releaseStream } from '@/plugins/camera'

export type DeviceKind = 'audio' | 'video'

/** A camera or a microphone. Its `id` is "null" if the browser doesn't allow access to it. */
export interface Device {
  id: string
  label: string
}

/**
 * A string and not null, so that it fits the `id` field. All blocked devices share it.
 */
export const NO_ID = 'null'

type OlderRequest = (
  devices: MediaStreamConstraints,
  success: (stream: MediaStream) => void,
  failure: (error: unknown) => void,
) => void

/**
 * Bound to `navigator`, since browsers reject this method when it is called detached from its
 * object.
 */
const olderRequest = () => (navigator as { getUserMedia?: OlderRequest }).getUserMedia?.bind(navigator)

/**
 * Prefers the promise-based method and wraps the callback one. With neither, it rejects instead of
 * throwing, so callers need only one way to handle errors.
 */
export function requestMedia(devices: MediaStreamConstraints): Promise<MediaStream> {
  if (navigator.mediaDevices?.getUserMedia) return navigator.mediaDevices.getUserMedia(devices)
  const request = olderRequest()
  if (!request) return Promise.reject(new Error('getUserMedia not supported in this browser'))
  return new Promise((resolve, reject) => request(devices, resolve, reject))
}

const mediaErrorKeys = {
  'videoConf.allowAccessCameraMic': ['PermissionDeniedError', 'PermissionDismissedError', 'NotAllowedError'],
  'videoConf.TrackStartError': [
    ...['NotSupportedError', 'ConstraintNotSatisfiedError', 'OverconstrainedError'],
    ...['NoDevicesFoundError', 'HardwareUnavailableError', 'TrackStartError'],
  ],
}

/**
 * Never returns. A "NotAllowedError" gets a translated message but keeps its name, while an error
 * with an unlisted name is thrown on unchanged.
 */
function explain(error: Error): never {
  const [key] = Object.entries(mediaErrorKeys).find(([, names]) => names.includes(error.name)) ?? []
  throw key ? Object.assign(new Error(getI18n().t(key)), { name: error.name }) : error
}

/** Resolves with whether the camera can be used. Rejects if there is no microphone, or no access to it. */
export async function probeMediaAccess(): Promise<boolean> {
  const devices = await navigator.mediaDevices.enumerateDevices()
  // Matches "audioinput" and "videoinput". A list with only "audiooutput" counts as having no
  // devices.
  if (!devices.some(({ kind }) => kind.endsWith('input'))) {
    throw new Error('There are no audio or video devices available')
  }
  if (pageProtocol().startsWith('http:')) return true

  const asksForBoth = !navigator.mediaDevices.getUserMedia
  // `explain` is the second argument, so it handles only a refused request, not an error while
  // releasing the stream.
  await requestMedia({ audio: true, video: asksForBoth }).then(releaseStream, explain)
  if (asksForBoth) return true
  // A refused camera isn't an error here: it becomes undefined and the result is false, so audio
  // alone is enough.
  const camera = await requestMedia({ video: true }).catch(() => undefined)
  releaseStream(camera)
  return !!camera
}

export const blockedDevice = (): Device => ({
  id: NO_ID,
  label: getI18n().t('videoConf.allowAccessCameraMic'),
})

export async function listDevices(): Promise<Record<DeviceKind, Device[]>> {
  const devices = await navigator.mediaDevices.enumerateDevices()
  const listOf = (kind: DeviceKind) =>
    devices
      .filter((device) => device.kind === `${kind}input`)
      .map(({ deviceId, label }) => {
        // With a label but no id, the device stays usable under `NO_ID`. With an id but no label,
        // it gets a general name and the first 8 characters of the id.
        if (!deviceId && !label) return blockedDevice()
        const name = label || `${getI18n().t(`app.device.${kind}`)} (${deviceId.slice(0, 8)})`
        return { id: deviceId || NO_ID, label: name }
      })
  return { audio: listOf('audio'), video: listOf('video') }
}

const storageKey = (kind: DeviceKind) => `com.opentok.hardwaresetup.${kind}` as const

export const storedDevice = (kind: DeviceKind) => getLocalStorage().getItem(storageKey(kind))
export const storeDevice = (kind: DeviceKind, id: string) => getLocalStorage().setItem(storageKey(kind), id)
