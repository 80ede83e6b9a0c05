import { getI18n } from '@/core/sharedInstances'
import { numberedArticle } from '@/i18n/addresses'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { redirectToAppointments } from './ending'
import { sendPartnerStatus } from './partnerStatus'
import { reportNative, type Session } from './session'
import { ask } from './tell'

/** Whether the user has allowed each device. A value is undefined until the user has answered. */
export interface Permissions {
  camera?: boolean
  microphone?: boolean
}

const FIRST_LOOK = 1000
const LOOK_PAUSE = 500
const CAMERA_HINT_DELAY = 5000

/** Waits until the user has allowed or refused both the camera and the microphone. */
export function awaitPermissions(session: Session, permissions: Permissions, pause = FIRST_LOOK): void {
  setTimeout(() => {
    if (session.state.isOver) return
    const { camera, microphone } = permissions
    if (camera === undefined || microphone === undefined) awaitPermissions(session, permissions, LOOK_PAUSE)
    else onRequestPermissionResult(session, camera, microphone)
  }, pause)
}

/** A session can do without the camera, but not without the microphone. */
export function onRequestPermissionResult(session: Session, camera: boolean, microphone: boolean): void {
  if (!camera) sendPartnerStatus(session, 'partnerPermissionDeniedCamera')
  session.recordStreamEvent({ info: `User ${camera ? 'allowed' : 'blocked'} access to camera.` })
  if (!microphone) sendPartnerStatus(session, 'partnerPermissionDeniedMic')
  session.recordStreamEvent({ info: `User ${microphone ? 'allowed' : 'blocked'} access to microphone.` })

  if (!microphone) {
    // `isOver` is set first, so that other session events are ignored while the dialog is open.
    session.state.isOver = true
    void offerHelp('mobileMicPermissionDenied').then(() => redirectToAppointments(session))
    return
  }
  session.videoProvider?.publish(() => console.log('Publishing'), reportNative('publish'))
  if (!camera)
    setTimeout(() => session.state.isOver || offerHelp('mobileCameraPermissionDenied'), CAMERA_HINT_DELAY)
}

/** Explains the missing permission, and offers an article with help. Resolves when the user has closed both. */
async function offerHelp(key: string): Promise<void> {
  const button = await ask(key, `${key}Info`, [getI18n().t('generic.ok'), 'HelpCenter'])
  if (button !== 2) return
  const browser = openBrowserWindow(numberedArticle(35880970), {
    withBars: true,
  })
  await new Promise((resolve) => browser.addEventListener('exit', resolve))
  browser.close()
}
