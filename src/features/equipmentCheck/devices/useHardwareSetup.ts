import { onBeforeUnmount, reactive, ref, shallowRef } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { requestCameraAuthorization } from '@/plugins/camera'
import {
  blockedDevice,
  listDevices,
  probeMediaAccess,
  storedDevice,
  type Device,
  type DeviceKind,
} from './deviceAccess'

/** Milliseconds. Once the user has allowed access, phones need a moment before the devices can be used. */
const BUILD_DELAY = 1000

/** Finds the cameras and microphones, and picks those that were chosen last. */
export function useHardwareSetup() {
  const { t } = useI18n()
  const devices = shallowRef<Record<DeviceKind, Device[]>>()
  const picked = reactive<Partial<Record<DeviceKind, Device>>>({})
  const showRetry = ref(false)
  const latest = createLatest()

  async function start() {
    const isWanted = latest.ask()
    try {
      await requestCameraAuthorization()
      setTimeout(() => isWanted() && void initHardwareSetup(), BUILD_DELAY)
    } catch (error) {
      if (isWanted()) fail(error)
    }
  }

  async function initHardwareSetup() {
    destroy()
    showRetry.value = false
    const isWanted = latest.ask()
    try {
      const hasCamera = await probeMediaAccess()
      const found = await listDevices()
      if (isWanted()) offer(hasCamera ? found : { ...found, video: [blockedDevice()] })
    } catch (error) {
      if (isWanted()) fail(error)
    }
  }

  function offer(found: Record<DeviceKind, Device[]>) {
    for (const kind of ['audio', 'video'] as const) {
      picked[kind] = found[kind].find(({ id }) => id === storedDevice(kind)) ?? found[kind][0]
    }
    devices.value = found

    if (!found.audio.length) {
      showRetry.value = true
      hint.error({ text: t('videoConf.noAcquireMic'), hideAfter: 25 })
    } else if ([...found.audio, ...found.video].some(({ label }) => label === blockedDevice().label)) {
      hint.error({ text: t('videoConf.anyAccessIsDenied') })
    }
  }

  function fail(error: unknown) {
    logFailure(error)
    showRetry.value = true
    hint.error({ text: t('videoConf.noCameraNoMic'), hideAfter: 30 })
  }

  /**
   * Stops the setup. Clearing `devices` also removes the previews from the dialog, which turns off the camera and the
   * microphone.
   */
  function destroy() {
    latest.forget()
    hint.clear()
    devices.value = undefined
  }
  onBeforeUnmount(destroy)

  return { devices, picked, showRetry, start, initHardwareSetup, fail, destroy }
}
