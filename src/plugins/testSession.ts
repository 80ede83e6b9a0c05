import { settings } from '@/core/settings'
import { loadScript } from './loadScript'

/** Counted from the start of the stream. */
export interface StreamCounters {
  bytesReceived: number
  packetsReceived: number
  packetsLost: number
}

export interface StatsReading {
  audio?: StreamCounters
  video?: StreamCounters
  /** Epoch milliseconds. */
  timestamp: number
}

/** A session of the video service in which one receives one's own stream, without sound. */
export interface TestSession {
  connect(token: string): Promise<void>
  publish(stream: MediaStream): Promise<void>
  subscribe(): Promise<void>
  getStats(): Promise<StatsReading>
  /** At any time, also while a step is under way. */
  disconnect(): void
}

declare global {
  interface Window {
    VideoTest?: { createSession(apiKey: string, sessionId: string): TestSession }
  }
}

/** Without an address there is only the stand-in that the local back end offers. */
const scriptAddress = () => settings.videoTestScript || '/_local/videoTest.js'

export async function createTestSession(apiKey: string, sessionId: string): Promise<TestSession> {
  if (!window.VideoTest) await loadScript(scriptAddress())
  if (!window.VideoTest) throw new Error(`${scriptAddress()} holds no client of the video service`)
  return window.VideoTest.createSession(apiKey, sessionId)
}
