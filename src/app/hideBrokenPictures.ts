/** Hides decorative pictures (without `alt` text) that fail to load, instead of a broken-image icon. */
export function hideBrokenPictures(): void {
  const show = ({ type, target }: Event) => {
    if (target instanceof HTMLImageElement && !target.alt)
      target.style.visibility = type === 'error' ? 'hidden' : ''
  }
  document.addEventListener('error', show, true)
  document.addEventListener('load', show, true)
}
