import type { Call } from '../server/routes'

/**
 * The file that an episode plays, with its length in the name: "tones-330s.wav" is sound of any length that the back end
 * computes, "breathing-60s.webm" and "waves-90s.webm" are the videos. Any other name stands for a file that is gone.
 */
export type Recording = `${string}-${number}s.${'wav' | 'webm'}`

/** What an episode tells about its file. The player writes the address of its picture behind the page's. */
export function streamOf(c: Call, recording: Recording) {
  const [, seconds] = /-(\d+)s\./.exec(recording) ?? []
  return {
    streamUrl: `${new URL(c.req.url).origin}/_local/stream/${recording}?poster=`,
    durationSeconds: Number(seconds),
  }
}
