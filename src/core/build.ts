export type BuildKind = 'mobile' | 'website' | 'admin'

export interface AppInfo {
  version: string
  /** The app's package id in the app stores. */
  id: string
  name: string
  description: string
  platform: 'android' | 'ios'
  /** The version of the latest over-the-air update, if there was one. */
  codePushedVersion?: string
  buildNumber?: string
}

declare const __BUILD_KIND__: BuildKind
declare const __APP_INFO__: AppInfo

export const buildKind: BuildKind = __BUILD_KIND__
/**
 * Use `isMobileApp` and `isWebsite` in conditions such as `isWebsite ? … : …`. Each build leaves out the branch that it
 * never takes (see `vite/buildConstants.ts`).
 */
export const isMobileApp = buildKind === 'mobile'
export const isWebsite = buildKind === 'website'
export const appInfo: AppInfo = __APP_INFO__
