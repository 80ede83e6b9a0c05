/** A picture that only adorns leaves its place empty when it doesn't load: the browser would draw a torn one. */
export function hideBrokenPictures(): void {
  const show = ({ type, target }: Event) => {
    if (target instanceof HTMLImageElement && !target.alt)
      target.style.visibility = type === 'error' ? 'hidden' : ''
  }
  document.addEventListener('error', show, true)
  document.addEventListener('load', show, true)
}
