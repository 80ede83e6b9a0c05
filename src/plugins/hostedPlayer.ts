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

/** Drives a video or a sound that plays in a frame. */
export interface HostedPlayer {
  play(): void
  pause(): void
  /** In seconds; setting it jumps there. */
  currentTime: number
  readonly duration: number
  readonly paused: boolean
  addEventListener(name: PlayerEvent, handler: () => void): void
}

type PlayerFactory = (frame: HTMLIFrameElement) => HostedPlayer

const scriptId = 'cf-sdk'
const LOOK_EVERY = 500
const READY_WITHIN = 15_000

/** Without a script's address there is only the player that the local back end offers. */
const { script, factory } = settings.mediaPlayer.script
  ? settings.mediaPlayer
  : { script: '/_local/player.js', factory: 'LocalPlayer' }

const findFactory = () => (window as unknown as Record<string, PlayerFactory | undefined>)[factory]

let failures = 0

/** A browser lets a request wait for an earlier one to the same address, also for one that hangs. */
const freshAddress = () =>
  failures ? `${script}${script.includes('?') ? '&' : '?'}try=${failures + 1}` : script

const pause = () => new Promise((resolve) => setTimeout(resolve, LOOK_EVERY))

/**
 * Takes hold of the player in a frame once the service's script is there. Resolves with nothing when nobody wants it any
 * more, and rejects when the script can't be loaded in time; the next call then asks for it anew.
 */
export async function bindPlayer(
  frame: HTMLIFrameElement,
  isWanted: () => boolean,
): Promise<HostedPlayer | undefined> {
  let failure: unknown
  if (!findFactory() && !document.getElementById(scriptId)) {
    loadScript(freshAddress(), scriptId).catch((error) => (failure = error))
  }
  for (let waited = 0; !findFactory(); waited += LOOK_EVERY) {
    if (waited >= READY_WITHIN) failure ??= new Error(`${script} took too long`)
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
