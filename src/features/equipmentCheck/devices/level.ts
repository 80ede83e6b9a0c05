/** Smooths the shown sound level: it rises at once and falls slowly. */
export const smoothLevel = (before: number, level: number) =>
  before <= level ? level : 0.7 * before + 0.3 * level

/** Returns the meter's width in pixels, in steps of 10. The scale is logarithmic, for levels from about 0.03 to 1. */
export function meterWidth(level: number, fullWidth: number): number {
  const share = Math.min(1, Math.max(0, Math.log10(level) / 1.5 + 1))
  return 10 * Math.ceil((share * fullWidth) / 10)
}

/** Reports the stream's loudest level, from 0 to 1, ten times a second. Returns a function that stops it. */
export function watchLevel(stream: MediaStream, report: (level: number) => void): () => void {
  const context = new AudioContext()
  const analyser = new AnalyserNode(context, { fftSize: 4096 })
  context.createMediaStreamSource(stream).connect(analyser)
  const wave = new Float32Array(analyser.fftSize)

  const timer = setInterval(() => {
    analyser.getFloatTimeDomainData(wave)
    report(Math.max(...wave.map(Math.abs)))
  }, 100)
  return () => {
    clearInterval(timer)
    void context.close()
  }
}
