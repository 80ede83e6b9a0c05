/**
 * Hides pictures that fail to load, unless they have an `alt` text that the browser can show instead. In an editor they
 * stay visible, because the text would be stored with the hidden picture.
 */
export function hideBrokenPictures(): void {
  const show = ({ type, target }: Event) => {
    if (!(target instanceof HTMLImageElement) || target.alt) return
    const isHidden = type === 'error' && !target.closest('[contenteditable=true]')
    target.style.visibility = isHidden ? 'hidden' : ''
  }
  document.addEventListener('error', show, true)
  document.addEventListener('load', show, true)
}
