let firstPaint: Promise<unknown> | undefined

/** Puts off what the first screen can show without, until it shows. Later on, nothing waits. */
export function afterFirstPaint(work: () => void): void {
  firstPaint ??= new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve, 20))
    // A page in the background isn't painted at all.
    setTimeout(resolve, 500)
  })
  void firstPaint.then(work)
}
