/** Hides pictures that fail to load, unless they have an `alt` text that the browser can show instead. */
export function hideBrokenPictures(): void {
  const show = ({ type, target }: Event) => {
    if (target instanceof HTMLImageElement && !target.alt)
      target.style.visibility = type === 'error' ? 'hidden' : ''
  }
  document.addEventListener('error', show, true)
  document.addEventListener('load', show, true)
}
