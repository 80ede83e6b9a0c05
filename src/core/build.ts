/** The two kinds of build that come from these sources, and the administration build beside them. */
export type BuildKind = 'mobile' | 'website' | 'admin'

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

declare const __BUILD_KIND__: BuildKind
declare const __APP_INFO__: AppInfo

export const buildKind: BuildKind = __BUILD_KIND__
/** What `isWebsite ? … : …` keeps for the other build is left out of this one (see vite/ownKind.ts). */
export const isMobileApp = buildKind === 'mobile'
export const isWebsite = buildKind === 'website'
export const appInfo: AppInfo = __APP_INFO__
