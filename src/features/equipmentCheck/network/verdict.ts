/*
 * Picks a picture size from the screen's width, and rates the measured sound and picture against
 * the limits for that size. `useVideoTest` uses the same size to open the camera and to choose the
 * limits. Nothing is stored between calls.
 */
import type { QualityTestResult, StreamRates } from './bandwidth'

export type Resolution = '1280x720' | '640x480' | '320x240'

export function getResolution(pixels = (window.devicePixelRatio || 1) * screen.width): Resolution {
  if (pixels >= 1280) return '1280x720'
  return pixels >= 640 ? '640x480' : '320x240'
}

/** For each level, the bits per second that must be exceeded, and the limit for the share of lost packets. */
type Levels = Record<'excellent' | 'acceptable', [bits: number, loss: number]>

const standardThresholds: Record<Resolution | 'audio', Levels> = {
  '1280x720': { excellent: [1_000_000, 0.05], acceptable: [350_000, 0.03] },
  '640x480': { excellent: [600_000, 0.05], acceptable: [250_000, 0.03] },
  '320x240': { excellent: [300_000, 0.05], acceptable: [150_000, 0.03] },
  audio: { excellent: [30_000, 0.05], acceptable: [25_000, 0.5] },
}

/**
 * Without packets the loss is `NaN`. Comparisons with `NaN` are false, so the level fails.
 */
const passes = (rates: StreamRates, [bits, loss]: Levels['excellent']) =>
  rates.bitsPerSecond > bits && rates.packetLossRatioPerSecond < loss

/** The result, as two translation keys without the prefix "dashboard". */
export interface Verdict {
  word: 'excellent' | 'acceptable' | 'poor'
  sentence: 'allSet' | 'onlyAudioBandwith' | 'lowAudioBandwidth'
}

export function verdictOf({ audio, video }: QualityTestResult, resolution: Resolution): Verdict {
  // The better level comes first, and picture and sound must both pass it. With 1% loss, sound at
  // 28,000 bits per second lowers an excellent picture to "acceptable".
  const word = (['excellent', 'acceptable'] as const).find(
    (level) =>
      passes(video, standardThresholds[resolution][level]) && passes(audio, standardThresholds.audio[level]),
  )
  if (word) return { word, sentence: 'allSet' }
  return {
    word: 'poor',
    sentence: audio.packetLossRatioPerSecond < 0.05 ? 'onlyAudioBandwith' : 'lowAudioBandwidth',
  }
}
