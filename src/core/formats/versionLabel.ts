import type { AppInfo } from '@/core/build'

/** A short label for the app's version, such as "v4.4.5P" in production. */
export function versionLabel(
  {
    version,
    codePushedVersion,
    buildNumber = '',
  }: Pick<AppInfo, 'version' | 'codePushedVersion' | 'buildNumber'>,
  environment: string,
): string {
  const pushed = codePushedVersion ? `_CP${codePushedVersion}` : ''
  return `v${version}${pushed}${environment === 'production' ? 'P' : ` ${environment}-${buildNumber}`}`
}
