/*
 * Negotiates a call's two WebRTC connections, one for each direction. `subscribe` prepares the
 * receiving side and asks for the partner's stream, which the partner's `offer` then sends. The
 * descriptions and candidates travel through `send` and come back in through `handlers`.
 */
import type { RoomHandlers, Send } from './room'

type Role = 'publisher' | 'subscriber'

interface Surroundings {
  send: Send
  onPartnerStream(stream: MediaStream): void
  onChange(states: RTCPeerConnectionState[]): void
}

/**
 * Each stream has a peer connection of its own, and only the stream's publisher sends an offer. So the two sides never
 * send each other conflicting offers, whoever joins first.
 */
export function createLinks({ send, onPartnerStream, onChange }: Surroundings) {
  const links = new Map<Role, RTCPeerConnection>()
  const tellStates = () => onChange([...links.values()].map((link) => link.connectionState))

  function close(role: Role) {
    links.get(role)?.close()
    // Closing a connection oneself fires no `connectionstatechange`, so the remaining states are
    // reported here.
    if (links.delete(role)) tellStates()
  }

  function open(role: Role) {
    close(role)
    const link = new RTCPeerConnection()
    links.set(role, link)
    // The null candidate, which only marks the end of the search, isn't sent.
    link.onicecandidate = ({ candidate }) => candidate && send('candidate', { of: role, candidate })
    link.onconnectionstatechange = tellStates
    return link
  }

  const handlers: Pick<RoomHandlers, 'offer' | 'answer' | 'candidate'> = {
    async offer(offer) {
      const link = links.get('subscriber')
      // An offer that arrives without a subscription, such as after `unsubscribe`, is ignored.
      if (!link) return
      await link.setRemoteDescription(offer)
      await link.setLocalDescription()
      send('answer', link.localDescription!)
    },
    answer: (answer) => links.get('publisher')?.setRemoteDescription(answer),
    // The roles cross over: a candidate of the partner's publisher belongs to this side's
    // subscriber.
    candidate: ({ of, candidate }) =>
      links.get(of === 'publisher' ? 'subscriber' : 'publisher')?.addIceCandidate(candidate),
  }

  return {
    handlers,
    close,
    closeAll: () => [...links.keys()].forEach(close),
    subscribe(streamId: string) {
      // Fires once for each track, so a stream with sound and picture is passed on twice.
      open('subscriber').ontrack = ({ streams: [stream] }) => stream && onPartnerStream(stream)
      send('subscribe', streamId)
    },
    async offer(stream: MediaStream) {
      const link = open('publisher')
      for (const track of stream.getTracks()) link.addTrack(track, stream)
      await link.setLocalDescription()
      send('offer', link.localDescription!)
    },
  }
}
