/*
 * Checks the names that error reports carry for mobile builds and the website.
 */
import { expect, it } from 'vitest'
import { appInfo } from '@/core/build'
import { reportNames } from './errorMonitoring'

const app = { ...appInfo, version: '4.4.5', platform: 'android' as const }
const page = { host: 'orvia.example', environment: 'staging' }

// In the second row the release name replaces the version, and update 3 adds "_CP_3", but the
// server name keeps version 4.4.5. Mobile builds ignore the page's environment.
it.each([
  ['mobile', '', undefined, 'android_4.4.5_production', 'production', 'android-4.4.5'],
  ['mobile', '4.4.6', '3', 'android_4.4.6_production_CP_3', 'production', 'android-4.4.5'],
  ['website', '4.4.6', undefined, '4.4.6', 'staging', 'orvia.example'],
] as const)(
  'names the reports of a %s build with the release "%s" and the update %s',
  (kind, releaseName, codePushedVersion, release, environment, serverName) => {
    expect(reportNames(kind, { ...app, codePushedVersion }, releaseName, page)).toEqual({
      release,
      environment,
      serverName,
    })
  },
)
