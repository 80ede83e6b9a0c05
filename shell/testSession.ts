/*
 * Tests video by sending a stream from one peer connection to another in the same page and reading
 * the receiver's counters. `connect` fetches the bitrate limit, `publish` applies it and creates
 * the offer, and `subscribe` completes the exchange. So they have to run in this order, and
 * `getStats` has figures to report only after them.
 */
import type { StatsReading, TestSession } from '@/plugins/testSession'

/** A quiet room and a still picture would be packed into fewer bits than the line carries. */
const fillTheLine = (sdp = '') =>
  sdp.replaceAll('useinbandfec=1', 'useinbandfec=1;cbr=1;maxaveragebitrate=40000')

/** Sends the stream through two connections within the page. That measures the device, and no network. */
function createSession(_apiKey: string, sessionID: string): TestSession {
  const sender = new RTCPeerConnection()
  const receiver = new RTCPeerConnection()
  // A candidate that turns up before the other side has a remote description is rejected and
  // dropped. It isn't lost, because `subscribe` reads `localDescription`, which includes the
  // candidates gathered so far.
  sender.onicecandidate = ({ candidate }) => void receiver.addIceCandidate(candidate).catch(() => {})
  receiver.onicecandidate = ({ candidate }) => void sender.addIceCandidate(candidate).catch(() => {})
  let maxBitrate: number | undefined

  return {
    async connect(token) {
      const reply = await fetch('/_local/videoTest', {
        method: 'POST',
        body: JSON.stringify({ sessionID, token }),
      })
      if (!reply.ok) throw new Error('The token admits nobody to this session')
      ;({ maxBitrate } = await reply.json())
    },

    async publish(stream) {
      for (const track of stream.getTracks()) {
        const sendEncodings = track.kind === 'video' ? [{ maxBitrate }] : undefined
        sender.addTransceiver(track, { direction: 'sendonly', sendEncodings })
      }
      await sender.setLocalDescription()
    },

    async subscribe() {
      await receiver.setRemoteDescription(sender.localDescription!)
      await receiver.setLocalDescription()
      // The sender encodes audio by the Opus parameters in the answer, so the change is made here
      // and not in the offer.
      await sender.setRemoteDescription({ type: 'answer', sdp: fillTheLine(receiver.localDescription?.sdp) })
    },

    async getStats() {
      const reading: StatsReading = { timestamp: Date.now() }
      ;(await receiver.getStats()).forEach(({ type, kind, bytesReceived, packetsReceived, packetsLost }) => {
        // The counters are running totals, so a rate takes two readings and their timestamps.
        if (type === 'inbound-rtp')
          reading[kind as 'audio' | 'video'] = { bytesReceived, packetsReceived, packetsLost }
      })
      return reading
    },

    disconnect() {
      sender.close()
      receiver.close()
    },
  }
}

export const videoTest: CordovaPlugins['videoTest'] = { createSession }
