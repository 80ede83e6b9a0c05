import { draw, element } from './screen'

let cover: HTMLElement | undefined

/** Covers the page from its first moment, as on a phone, until the app takes it away. */
export const splashScreen: Navigator['splashscreen'] = {
  show: () => void (cover ??= draw(element('div', { className: 'splash' }, 'Orvia'))),
  hide() {
    cover?.remove()
    cover = undefined
  },
}
