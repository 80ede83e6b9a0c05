import mark from '../src/core/images/pemix-face.svg?inline'
import { draw, element } from './screen'

let cover: HTMLElement | undefined
let coming: ReturnType<typeof setTimeout> | undefined

/** Shows the splash screen only if a page takes more than 300 ms to load. */
export const splashScreen: Navigator['splashscreen'] = {
  show() {
    coming ??= setTimeout(() => {
      cover = draw(
        element('div', { className: 'splash' }, element('img', { src: mark, alt: 'Orvia', width: 64 })),
      )
    }, 300)
  },
  hide() {
    clearTimeout(coming)
    coming = undefined
    cover?.remove()
  },
}
