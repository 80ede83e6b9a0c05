/** Puts off what the screen can show without, until it shows. A page in the background isn't painted at all. */
export function afterPaint(work: () => void): void {
  void new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve, 20))
    setTimeout(resolve, 500)
  }).then(work)
}
