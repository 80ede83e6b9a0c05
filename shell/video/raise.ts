import type { VideoEvents } from '@/plugins/openTokPlugin'

/** Tells the app, the way a phone does: by calling a member of the bridge. */
export function raise<Name extends keyof VideoEvents>(name: Name, ...args: VideoEvents[Name]): void {
  const handler = window.OpenTokPlugin?.[`on${name as keyof VideoEvents}Received`]
  ;(handler as ((...args: unknown[]) => void) | undefined)?.(...args)
}
