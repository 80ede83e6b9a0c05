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
  connect(token: string): Promise<unknown>
  publish(stream: MediaStream): Promise<unknown>
  subscribe(): Promise<void>
  getStats(): Promise<StatsReading>
  /** Ends the session. This is possible at any time, even while `connect` or `publish` is still running. */
  disconnect(): void
}

interface Publisher {
  /** Undefined until the publisher is published. */
  stream?: object
  destroy(): unknown
}

interface Subscriber {
  getStats(): Promise<StatsReading>
}

/** The part of the video service's web client that the test uses. */
interface VideoClient {
  initSession(
    apiKey: string,
    sessionId: string,
  ): {
    connect: { promise(token: string): Promise<unknown> }
    publish: { promise(publisher: Publisher): Promise<unknown> }
    subscribe: { promise(stream: object, element: undefined, options: object): Promise<Subscriber> }
    disconnect(): Promise<void>
  }
  initPublisher(element: undefined, options: object): Publisher
}

declare global {
  interface Window {
    OT?: VideoClient
  }
}

/** The URL of the script for the connection test. Without a URL in the settings, the local back end provides a mock. */
const scriptAddress = () => settings.videoTestScript || '/_local/videoTest.js'

export async function createTestSession(apiKey: string, sessionId: string): Promise<TestSession> {
  if (!window.OT) await loadScript(scriptAddress())
  const client = window.OT
  if (!client) throw new Error(`${scriptAddress()} holds no client of the video service`)

  const session = client.initSession(apiKey, sessionId)
  let publisher: Publisher
  let subscriber: Subscriber
  // Otherwise the client would add the pictures to the page.
  const unseen = { insertDefaultUI: false }

  return {
    connect: (token) => session.connect.promise(token),
    publish(stream) {
      const [audioSource] = stream.getAudioTracks()
      const [videoSource] = stream.getVideoTracks()
      publisher = client.initPublisher(undefined, { ...unseen, audioSource, videoSource })
      return session.publish.promise(publisher)
    },
    async subscribe() {
      const options = { ...unseen, audioVolume: 0, testNetwork: true }
      subscriber = await session.subscribe.promise(publisher.stream!, undefined, options)
    },
    getStats: () => subscriber.getStats(),
    disconnect() {
      publisher?.destroy()
      session.disconnect().catch(console.error)
    },
  }
}
