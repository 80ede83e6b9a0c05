import { QSpinner } from 'quasar'
import { h, render, Transition, type VNode } from 'vue'

let pending: ReturnType<typeof setTimeout> | undefined
let layer: HTMLElement | undefined

/**
 * The kit's own overlay holds the page until it has faded, and then puts it back where it stood: away from the outcome
 * or the faulty field that the page was led to meanwhile. This one only looks like it.
 */
function draw(cover?: VNode): void {
  layer ??= document.createElement('div')
  document.body.append(layer)
  render(
    h(Transition, { name: 'q-transition--fade', appear: true }, () => cover),
    layer,
  )
}

function cover(message?: string, isClear = false): void {
  const box = { class: ['q-loading__box column items-center', message && 'bg-white shadow-2 q-mx-md'] }
  draw(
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
   * Covers the screen while something loads, unless that takes less than a moment. Where placeholders already tell of
   * it, the page isn't faded, too.
   */
  show(patience = 250): void {
    clearTimeout(pending)
    pending = setTimeout(() => cover('', !!document.querySelector('.q-skeleton')), patience)
  },
  during<Reply>(request: Promise<Reply>): Promise<Reply> {
    loadingOverlay.show()
    return request.finally(loadingOverlay.hide)
  },
  /** Covers it at once, for what must not be tapped twice. */
  block(message?: string): void {
    clearTimeout(pending)
    cover(message)
  },
  hide(): void {
    clearTimeout(pending)
    if (layer) draw()
  },
}
