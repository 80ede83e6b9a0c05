import { settings } from '@/core/settings'
import { loadScript } from './loadScript'

/** The amount of data in a stream since its start. */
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

/** A video session for testing the connection: users receive their own stream, without sound. */
export interface TestSession {
  connect(token: string): Promise<void>
  publish(stream: MediaStream): Promise<void>
  subscribe(): Promise<void>
  getStats(): Promise<StatsReading>
  /** Ends the session. This is possible at any time, even while `connect` or `publish` is still running. */
  disconnect(): void
}

declare global {
  interface Window {
    VideoTest?: { createSession(apiKey: string, sessionId: string): TestSession }
  }
}

/** The URL of the script for the connection test. Without a URL in the settings, the local back end provides a mock. */
const scriptAddress = () => settings.videoTestScript || '/_local/videoTest.js'

export async function createTestSession(apiKey: string, sessionId: string): Promise<TestSession> {
  if (!window.VideoTest) await loadScript(scriptAddress())
  if (!window.VideoTest) throw new Error(`${scriptAddress()} holds no client of the video service`)
  return window.VideoTest.createSession(apiKey, sessionId)
}
