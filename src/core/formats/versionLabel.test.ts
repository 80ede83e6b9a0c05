/*
 * Checks that production labels end in "P", while other environments add their name and the build
 * number.
 */
import { expect, test } from 'vitest'
import { versionLabel } from './versionLabel'

test.each([
  [{ version: '4.4.5' }, 'production', 'v4.4.5P'],
  [{ version: '4.4.5', codePushedVersion: '2' }, 'production', 'v4.4.5_CP2P'],
  [{ version: '4.4.5', buildNumber: '81' }, 'staging', 'v4.4.5 staging-81'],
])('the version %o in %s reads "%s"', (info, environment, label) => {
  expect(versionLabel(info, environment)).toBe(label)
})
