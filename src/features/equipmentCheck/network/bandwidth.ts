import type { StatsReading, StreamCounters } from '@/plugins/testSession'

export const TEST_TIMEOUT_MS = 15_000
const pollingInterval = 500
const windowSize = 2000

export interface StreamRates {
  bitsPerSecond: number
  /** `NaN` if no packet has arrived. */
  packetLossRatioPerSecond: number
}

export type QualityTestResult = Record<'audio' | 'video', StreamRates>

const increase = (now?: StreamCounters, before?: StreamCounters) =>
  now && {
    bytesReceived: now.bytesReceived - (before?.bytesReceived ?? 0),
    packetsReceived: now.packetsReceived - (before?.packetsReceived ?? 0),
    packetsLost: now.packetsLost - (before?.packetsLost ?? 0),
  }

function calculatePerSecondStats(samples: StatsReading[]): QualityTestResult | undefined {
  const times = samples.map(({ timestamp }) => timestamp)
  const seconds = (Math.max(...times) - Math.min(...times)) / 1000
  if (!(seconds > 0)) return undefined

  function ratesOf(kind: 'audio' | 'video'): StreamRates {
    const sum = (counter: keyof StreamCounters) =>
      samples.reduce((total, sample) => total + (sample[kind]?.[counter] ?? 0), 0)
    return {
      // This rate is too high, because the first sample's bytes are counted, but not its time. The thresholds in
      // `verdict.ts` allow for that.
      bitsPerSecond: (8 * sum('bytesReceived')) / seconds,
      packetLossRatioPerSecond: sum('packetsLost') / sum('packetsReceived'),
    }
  }
  return { audio: ratesOf('audio'), video: ratesOf('video') }
}

/** Reads the statistics until the time is up or `stop` is aborted. Resolves with the rates of the last two seconds. */
export function performQualityTest(getStats: () => Promise<StatsReading>, stop: AbortSignal) {
  let samples: StatsReading[] = []
  let previous: Partial<StatsReading> = {}
  let result: QualityTestResult | undefined

  function take(reading: StatsReading) {
    const { audio, video, timestamp } = reading
    samples.push({
      audio: increase(audio, previous.audio),
      video: increase(video, previous.video),
      timestamp,
    })
    previous = { ...previous, ...reading }
    samples = samples.filter((sample) => Date.now() - sample.timestamp < windowSize)
    result = calculatePerSecondStats(samples) ?? result
  }

  return new Promise<QualityTestResult | undefined>((resolve) => {
    const sampler = setInterval(() => void getStats().then(take, console.error), pollingInterval)
    const timer = setTimeout(end, TEST_TIMEOUT_MS)
    stop.addEventListener('abort', end)

    function end() {
      clearInterval(sampler)
      clearTimeout(timer)
      resolve(result)
    }
  })
}
