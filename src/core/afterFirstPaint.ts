let firstPaint: Promise<unknown> | undefined

/** Runs `work` only after the first screen is painted, so that the screen isn't delayed. */
export function afterFirstPaint(work: () => void): void {
  firstPaint ??= new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve, 20))
    // Browsers don't paint a page in the background, so there the work starts after half a second.
    setTimeout(resolve, 500)
  })
  void firstPaint.then(work)
}
