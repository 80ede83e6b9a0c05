/** Demo podcasts and exercises play soft chords instead of speech. Each row holds a chord's frequencies in Hertz. */
const chords = [
  [196, 247, 294],
  [165, 247, 330],
  [175, 262, 349],
  [147, 220, 294],
]
const chordSeconds = 8
const samplesPerSecond = 8000
const headerSize = 44

/** Computes a sample from its position alone, so any part of a long sound can be read at once. */
function sampleAt(index: number): number {
  const time = index / samplesPerSecond
  const chord = chords[Math.floor(time / chordSeconds) % chords.length]!
  const swell = Math.sin((Math.PI * time) / chordSeconds) ** 2
  let sum = 0
  for (const pitch of chord) sum += Math.sin(2 * Math.PI * pitch * time)
  return 5000 * swell * sum
}

function header(dataSize: number): Uint8Array {
  const view = new DataView(new ArrayBuffer(headerSize))
  const text = (at: number, word: string) =>
    [...word].forEach((letter, index) => view.setUint8(at + index, letter.charCodeAt(0)))
  const number = (at: number, value: number) => view.setUint32(at, value, true)

  text(0, 'RIFF')
  number(4, headerSize - 8 + dataSize)
  text(8, 'WAVEfmt ')
  number(16, 16)
  view.setUint16(20, 1, true) // uncompressed samples
  view.setUint16(22, 1, true) // one channel
  number(24, samplesPerSecond)
  number(28, samplesPerSecond * 2)
  view.setUint16(32, 2, true)
  view.setUint16(34, 16, true)
  text(36, 'data')
  number(40, dataSize)
  return new Uint8Array(view.buffer)
}

/** A WAV file of this length. Only the parts that are read are computed. */
export function tones(seconds: number) {
  const dataSize = seconds * samplesPerSecond * 2
  return {
    type: 'audio/wav',
    size: headerSize + dataSize,
    read(start: number, end: number) {
      const head = header(dataSize)
      const bytes = new Uint8Array(end - start)
      for (let at = start; at < end; at++) {
        // Each sample has two bytes, the lower one first.
        bytes[at - start] = head[at] ?? sampleAt((at - headerSize) >> 1) >> (at % 2 ? 8 : 0)
      }
      return bytes
    },
  }
}
