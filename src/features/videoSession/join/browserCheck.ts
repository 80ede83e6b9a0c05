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

/** Whether this browser supports video sessions. If the list of unsupported browsers can't load, the user may join. */
export async function checkBrowserForWebRTC(): Promise<boolean> {
  try {
    return !isListed((await getUnsupportedBrowsers()) || [], Platform.is)
  } catch (error) {
    logFailure(error)
    return true
  }
}
