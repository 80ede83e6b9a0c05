import { draw, element } from './screen'

let cover: HTMLElement | undefined
let coming: ReturnType<typeof setTimeout> | undefined

/** A page brings its own first picture along, so the shell's comes only where the page takes its time. */
export const splashScreen: Navigator['splashscreen'] = {
  show() {
    coming ??= setTimeout(() => {
      cover = draw(element('div', { className: 'splash' }, 'Orvia'))
    }, 300)
  },
  hide() {
    clearTimeout(coming)
    coming = undefined
    cover?.remove()
  },
}
