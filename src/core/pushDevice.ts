import { isWebsite } from '@/core/build'
import { phone } from '@/plugins/device'
import { sendApiRequest } from './requests/request'

/** Tells the back end which phone the user's notices go to; every login ends with it. */
export async function registerPushDevice(): Promise<void> {
  if (isWebsite) return
  const device = phone()
  await sendApiRequest({
    path: '/device',
    // The login waits for it.
    timeout: 10_000,
    data: {
      deviceId: device.uuid,
      deviceType: device.platform.toUpperCase(),
      deviceInfo: JSON.stringify(device),
      systemType: 'ONE_SIGNAL',
    },
  })
}
