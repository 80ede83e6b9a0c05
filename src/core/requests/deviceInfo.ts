import Bowser from 'bowser'
import { appInfo } from '@/core/build'

/** Describes the device and the app, for the back end's records. */
export function buildDeviceInfo(): string {
  const { os, browser, platform } = Bowser.parse(window.navigator.userAgent)
  const named = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' ') || 'unknown'
  return [
    `OS ${named(os.name, os.version)}`,
    `Browser ${named(browser.name, browser.version)}`,
    `Manufacturer ${named(platform.vendor)}`,
    `Product ${appInfo.name} ${appInfo.version}`,
  ].join(' / ')
}
