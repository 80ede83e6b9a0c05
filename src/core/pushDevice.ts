import { isWebsite } from '@/core/build'
import { phone } from '@/plugins/device'
import { post } from './requests/services'

/** Registers this phone for the user's push notifications. Every login calls this. */
export async function registerPushDevice(): Promise<void> {
  if (isWebsite) return
  const device = phone()
  const data = {
    deviceId: device.uuid,
    deviceType: device.platform.toUpperCase(),
    deviceInfo: JSON.stringify(device),
    systemType: 'ONE_SIGNAL',
  }
  // The timeout is short, because every login waits for this request.
  await post('PEMIX', '/device', data, { timeout: 10_000 })
}
