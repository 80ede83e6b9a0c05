import { device } from './device'
import { signInServices } from './signIn'
import { videoService } from './video'

/** The actions that the app calls through `cordova.exec`, by service. An action returns a result or a promise of it. */
const services: Record<string, Record<string, (...args: never[]) => unknown>> = {
  ...signInServices(device.platform === 'Android'),
  OpenTokPlugin: videoService,
}

export const exec: Cordova['exec'] = (success, failure, service, action, args) => {
  const command = services[service]?.[action]
  if (!command) {
    console.warn(`[shell] ${service}.${action} is not played in a browser yet`)
    return failure?.('Class not found')
  }
  Promise.resolve()
    .then(() => command(...(args as never[])))
    .then(success, failure)
}
