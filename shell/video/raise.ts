import type { VideoEvents } from '@/plugins/openTokPlugin'

/** Reports an event to the app as the phone's plugin does, by calling a method of `window.OpenTokPlugin`. */
export function raise<Name extends keyof VideoEvents>(name: Name, ...args: VideoEvents[Name]): void {
  const handler = window.OpenTokPlugin?.[`on${name as keyof VideoEvents}Received`]
  ;(handler as ((...args: unknown[]) => void) | undefined)?.(...args)
}
