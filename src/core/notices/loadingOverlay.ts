import { QSpinner } from 'quasar'
import { h, render, Transition, type VNode } from 'vue'

let pending: ReturnType<typeof setTimeout> | undefined
let layer: HTMLElement | undefined

/**
 * Shows `cover` on top of the page, or removes it. Quasar's own loading overlay isn't used: it blocks scrolling until
 * it has faded out, and then restores the old scroll position. So the page couldn't scroll to the result or to an
 * invalid field.
 */
function renderLayer(cover?: VNode): void {
  layer ??= document.createElement('div')
  document.body.append(layer)
  render(
    h(Transition, { name: 'q-transition--fade', appear: true }, () => cover),
    layer,
  )
}

function cover(message?: string, isClear = false): void {
  const box = { class: ['q-loading__box column items-center', message && 'bg-white shadow-2 q-mx-md'] }
  renderLayer(
    h('div', { class: 'q-loading fullscreen flex flex-center z-max' }, [
      !isClear && h('div', { class: 'q-loading__backdrop' }),
      h('div', box, [
        h(QSpinner, { size: '80px' }),
        message && h('div', { class: 'q-loading__message text-pemix-black' }, message),
      ]),
    ]),
  )
}

export const loadingOverlay = {
  /**
   * Covers the screen while something loads, unless that takes less than `delay` milliseconds. If the page already
   * shows skeletons, it isn't dimmed.
   */
  show(delay = 250): void {
    clearTimeout(pending)
    pending = setTimeout(() => cover('', !!document.querySelector('.q-skeleton')), delay)
  },
  during<Reply>(request: Promise<Reply>): Promise<Reply> {
    loadingOverlay.show()
    return request.finally(loadingOverlay.hide)
  },
  /** Covers the screen at once, so that the user can't tap twice. */
  block(message?: string): void {
    clearTimeout(pending)
    cover(message)
  },
  hide(): void {
    clearTimeout(pending)
    if (layer) renderLayer()
  },
}
