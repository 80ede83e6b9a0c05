import { settings } from '@/core/settings'
import { loadScript } from './loadScript'

export const playerEvents = [
  'ended',
  'timeupdate',
  'pause',
  'play',
  'playing',
  'seeking',
  'seeked',
  'loadstart',
  'loadeddata',
  'fullscreenchange',
  'waiting',
  'error',
] as const

export type PlayerEvent = (typeof playerEvents)[number]

/** Controls a video or podcast that plays in an iframe of the media service. */
export interface HostedPlayer {
  play(): void
  pause(): void
  /** The position in seconds. Setting it jumps to another position. */
  currentTime: number
  readonly duration: number
  readonly paused: boolean
  addEventListener(name: PlayerEvent, handler: () => void): void
}

type PlayerFactory = (frame: HTMLIFrameElement) => HostedPlayer

const scriptId = 'cf-sdk'
const POLL_INTERVAL = 500
const TIMEOUT = 15_000

/**
 * The URL of the player's script, and the global function that it defines. Without a URL in the settings, the local
 * back end provides a mock.
 */
const { script, factory } = settings.mediaPlayer.script
  ? settings.mediaPlayer
  : { script: '/_local/player.js', factory: 'LocalPlayer' }

const findFactory = () => (window as unknown as Record<string, PlayerFactory | undefined>)[factory]

let failures = 0

/**
 * After a failure, the script's URL gets another query. Otherwise the browser might let the new request wait for the
 * old request, which may never finish.
 */
const freshAddress = () =>
  failures ? `${script}${script.includes('?') ? '&' : '?'}try=${failures + 1}` : script

const pause = () => new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL))

/**
 * Loads the media service's script, and then connects to the player in `frame`. Gives up if `isWanted` returns false,
 * for example because the user has left the page. Rejects if the script can't be loaded in time.
 */
export async function bindPlayer(
  frame: HTMLIFrameElement,
  isWanted: () => boolean,
): Promise<HostedPlayer | undefined> {
  let failure: unknown
  if (!findFactory() && !document.getElementById(scriptId)) {
    loadScript(freshAddress(), scriptId).catch((error) => (failure = error))
  }
  for (let waited = 0; !findFactory(); waited += POLL_INTERVAL) {
    if (waited >= TIMEOUT) failure ??= new Error(`${script} took too long`)
    if (failure) {
      failures += 1
      document.getElementById(scriptId)?.remove()
      throw failure
    }
    await pause()
    if (!isWanted()) return
  }
  await pause()
  return isWanted() ? findFactory()!(frame) : undefined
}
