import { Platform } from 'quasar'
import { logFailure } from '@/core/notices/tellFailure'
import { getUnsupportedBrowsers } from '../videoRequests'

export function isListed(
  entries: string[],
  { name = '', version = '' }: { name?: string; version?: string },
) {
  return entries.some((entry) => {
    const [listedName = '', versionPrefix = ''] = entry.split('/')
    return name.toLowerCase().includes(listedName.toLowerCase()) && version.startsWith(versionPrefix)
  })
}

/** Whether this browser can take part. A list that can't be had keeps nobody from a session. */
export async function checkBrowserForWebRTC(): Promise<boolean> {
  try {
    return !isListed((await getUnsupportedBrowsers()) || [], Platform.is)
  } catch (error) {
    logFailure(error)
    return true
  }
}
