/*
 * Asks the back end for the latest version on each platform and compares the entry for this
 * platform with the running version. An older app shows either a notice or, if the update is
 * mandatory or has waited too long, a native dialog that leads to the store. The waiting time is
 * counted from a timestamp in local storage. Each prompt keeps that timestamp, and a check that
 * finds no newer version removes it, so the next update starts with a full grace period.
 */
import { appInfo } from '@/core/build'
import { config } from '@/core/config'
import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { eventBus } from '@/core/eventBus'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { notify, type NotifyOptions } from '@/core/notices/notify'
import { get } from '@/core/requests/services'
import { getI18n } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { exitApp } from '@/plugins/device'
import { openOutsideApp } from '@/plugins/inAppBrowser'

interface AppVersion {
  /** Major, minor and patch, such as "4.10.0". */
  version: string
  /**
   * If true, the first prompt is already the native dialog, whatever the stored time says.
   */
  mandatory: boolean
}

const HOUR = 3_600_000
const CHECK_INTERVAL = 5 * HOUR
/** How long an update may wait until the app insists on it. */
const GRACE_PERIOD = 10 * 24 * HOUR
/** The key in storage for the time when a newer version was first seen. */
const FIRST_SEEN = 'appNeedsUpdate'

/** Looks for a newer version of the app now, and then every five hours. */
export function checkAppVersion(): void {
  // The catch belongs to each run, so a failed request is only logged and the timer tries again at
  // the next interval.
  const check = () => runVersionCheck().catch(console.error)
  void check()
  setInterval(check, CHECK_INTERVAL)
}

export async function runVersionCheck(): Promise<void> {
  const { platform, version } = appInfo
  const versions = await get<Partial<Record<string, AppVersion>> | null>('PEMIX_PUBLIC_V2', '/appVersion')
  const latest = versions?.[platform]

  // A reply of null, a platform without an entry and an empty version all end here. The stored
  // time stays as it is, so a bad reply doesn't restart the grace period.
  if (!latest?.version) {
    const response = JSON.stringify({ myVersion: version, latestVersion: latest?.version })
    reportMessage('Missing myVersion or latestVersion', 'error', { response })
  } else if (isUpdateNeeded(version, latest.version)) {
    showUpdatePrompt(latest.mandatory)
  } else {
    getLocalStorage().removeItem(FIRST_SEEN)
  }
}

/** Compares number by number: 4.4.5 is older than 4.10.0. */
export function isUpdateNeeded(mine: string, latest: string): boolean {
  // A part that is missing or isn't a number counts as 0, so 4.4 equals 4.4.0.
  const numbers = (version: string) => version.split('.').map((part) => parseInt(part) || 0)
  const [installed, offered] = [numbers(mine), numbers(latest)]
  // The first place that differs decides. For 5.0.0 against 4.10.0 that is place 0, and 4 is not
  // above 5, so the 10 is never looked at.
  const differing = [0, 1, 2].find((place) => (installed[place] ?? 0) !== (offered[place] ?? 0))
  return differing !== undefined && (offered[differing] ?? 0) > (installed[differing] ?? 0)
}

function showUpdatePrompt(isMandatory: boolean): void {
  const storage = getLocalStorage()
  // A missing or unreadable time gives 0 or NaN, and the period then starts now. An existing time
  // is written back unchanged, so repeated prompts don't extend the wait.
  const firstSeen = Number(storage.getItem(FIRST_SEEN)) || Date.now()
  storage.setItem(FIRST_SEEN, String(firstSeen))

  if (isMandatory || Date.now() - firstSeen > GRACE_PERIOD) insistOnUpdate()
  else suggestUpdate()
}

function insistOnUpdate(): void {
  showNativeDialog({
    message: getI18n().t('generic.appUpdateRequired'),
    onDismiss: () => {
      openStorePage()
      if (appInfo.platform !== 'ios') exitApp()
    },
  })
}

function suggestUpdate(): void {
  const { t } = getI18n()
  const notice: NotifyOptions = {
    message: t('generic.appUpdateAvailable'),
    color: 'info',
    closeBtn: t('generic.close'),
    hideAfter: 15,
    actions: [{ label: t('generic.updateNow'), color: 'white', handler: openStorePage }],
  }
  notify.info(notice)
  eventBus.emit('newUserNotification', notice)
}

function openStorePage(): void {
  const { ANDROID, IOS } = config.MOBILE_APPS_URLS
  openOutsideApp(appInfo.platform === 'ios' ? IOS : ANDROID)
}
