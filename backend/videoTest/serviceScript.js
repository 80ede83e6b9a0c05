// This script runs in the app's page, in place of the video service's web client, and has the functions that the test
// calls. It sends the stream between two connections within the page, so it measures the device and not the network.
window.OT = (() => {
  const FAST_LINE = 2_000_000

  // A quiet room and a still picture compress so well that a fast line would pass for a slow one. So sound is sent at a
  // constant bit rate, and moving noise is added to the picture.

  const withSteadySound = (sdp) =>
    sdp.replaceAll('useinbandfec=1', 'useinbandfec=1;cbr=1;maxaveragebitrate=40000')

  /** Sets a minimum bit rate. Otherwise the browser sends less when its processor is busy, as if the line were slow. */
  const withoutHoldingBack = (sdp) =>
    sdp.replace(/a=rtpmap:(\d+) VP8.*/g, '$&\r\na=fmtp:$1 x-google-min-bitrate=2000')

  /** Returns a video track of random pixels, which can't be compressed. They change until the connection is closed. */
  function noise(sender) {
    const grain = new ImageData(128, 128)
    const canvas = Object.assign(document.createElement('canvas'), {
      width: grain.width,
      height: grain.height,
    })
    const painter = setInterval(() => {
      if (sender.signalingState === 'closed') return clearInterval(painter)
      crypto.getRandomValues(grain.data)
      canvas.getContext('2d').putImageData(grain, 0, 0)
    }, 40)
    return canvas.captureStream().getVideoTracks()[0]
  }

  const initPublisher = (_element, { audioSource, videoSource }) => ({
    tracks: [audioSource, videoSource],
    destroy() {},
  })

  function initSession(_apiKey, sessionID) {
    const sender = new RTCPeerConnection()
    const receiver = new RTCPeerConnection()
    sender.onicecandidate = ({ candidate }) => void receiver.addIceCandidate(candidate).catch(() => {})
    receiver.onicecandidate = ({ candidate }) => void sender.addIceCandidate(candidate).catch(() => {})
    /** The highest bit rate, in bits a second, if the line was set to slow on the developer page `/_local`. */
    let slowLine

    async function connect(token) {
      const body = JSON.stringify({ sessionID, token })
      const reply = await fetch('/_local/videoTest', { method: 'POST', body })
      if (!reply.ok) throw new Error('The token admits nobody to this session')
      slowLine = (await reply.json()).maxBitrate
    }

    async function publish(publisher) {
      for (const track of [...publisher.tracks, ...(slowLine ? [] : [noise(sender)])]) {
        const sendEncodings = track.kind === 'video' ? [{ maxBitrate: slowLine ?? FAST_LINE }] : undefined
        sender.addTransceiver(track, { direction: 'sendonly', sendEncodings })
      }
      await sender.setLocalDescription()
      publisher.stream = {}
    }

    async function subscribe() {
      await receiver.setRemoteDescription(sender.localDescription)
      await receiver.setLocalDescription()
      const sdp = withSteadySound(receiver.localDescription.sdp)
      await sender.setRemoteDescription({ type: 'answer', sdp: slowLine ? sdp : withoutHoldingBack(sdp) })
      return { getStats }
    }

    async function getStats() {
      const report = await receiver.getStats()
      const reading = { timestamp: Date.now() }
      report.forEach((stats) => {
        if (stats.type !== 'inbound-rtp') return
        const sums = (reading[stats.kind] ??= { bytesReceived: 0, packetsReceived: 0, packetsLost: 0 })
        for (const counter of Object.keys(sums)) sums[counter] += stats[counter]
      })
      return reading
    }

    return {
      connect: { promise: connect },
      publish: { promise: publish },
      subscribe: { promise: subscribe },
      async disconnect() {
        sender.close()
        receiver.close()
      },
    }
  }

  return { initSession, initPublisher }
})()
