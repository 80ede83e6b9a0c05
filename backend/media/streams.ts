import type { Call } from '../server/routes'

/**
 * The file that an episode plays, with its length in the name. "tones-330s.wav" is a sound that the back end computes
 * at any length, "breathing-60s.webm" and "waves-90s.webm" are videos. Any other name stands for a missing file.
 */
export type Recording = `${string}-${number}s.${'wav' | 'webm'}`

/**
 * The URL and length of an episode's file. `streamUrl` ends with "poster=", because the app's player appends the URL of
 * the cover picture.
 */
export function streamOf(c: Call, recording: Recording) {
  const [, seconds] = /-(\d+)s\./.exec(recording) ?? []
  return {
    streamUrl: `${new URL(c.req.url).origin}/_local/stream/${recording}?poster=`,
    durationSeconds: Number(seconds),
  }
}
