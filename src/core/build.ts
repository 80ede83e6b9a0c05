/** The two kinds of build that come from these sources, and the administration build beside them. */
export type BuildKind = typeof __BUILD_KIND__

export interface AppInfo {
  version: string
  /** The package id under which the stores know the app. */
  id: string
  name: string
  description: string
  platform: 'android' | 'ios'
  /** The version of an update pushed over the air. */
  codePushedVersion?: string
  buildNumber?: string
}

declare const __APP_INFO__: AppInfo

export const buildKind: BuildKind = __BUILD_KIND__
// Written out, so that a build leaves out what is only for the other.
export const isMobileApp = __BUILD_KIND__ === 'mobile'
export const isWebsite = __BUILD_KIND__ === 'website'
export const appInfo: AppInfo = __APP_INFO__
