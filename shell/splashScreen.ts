import mark from '../src/core/images/pemix-face.svg?inline'
import { draw, element } from './screen'

let cover: HTMLElement | undefined
let coming: ReturnType<typeof setTimeout> | undefined

/** Where a page takes its time. It looks like the page's own first picture, so that nothing jumps. */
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
