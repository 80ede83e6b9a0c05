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
  interface CordovaPlugins {
    videoTest?: { createSession(apiKey: string, sessionId: string): TestSession }
  }
}

export function createTestSession(apiKey: string, sessionId: string): TestSession {
  const service = window.cordova?.plugins.videoTest
  if (!service) throw new Error("The video service's client is missing")
  return service.createSession(apiKey, sessionId)
}
