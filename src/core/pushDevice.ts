import { isWebsite } from '@/core/build'
import { phone } from '@/plugins/device'
import { post } from './requests/services'

/** Tells the back end which phone the user's notices go to; every login ends with it. */
export async function registerPushDevice(): Promise<void> {
  if (isWebsite) return
  const device = phone()
  const data = {
    deviceId: device.uuid,
    deviceType: device.platform.toUpperCase(),
    deviceInfo: JSON.stringify(device),
    systemType: 'ONE_SIGNAL',
  }
  // Short, since every login waits for this request.
  await post('PEMIX', '/device', data, { timeout: 10_000 })
}
