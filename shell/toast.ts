import type { ToastOptions } from '@/plugins/toast'
import { draw, element } from './screen'

const durations = { short: 2000, long: 4000 }

/** Toasts of one position stand above each other. */
const stacks: Partial<Record<ToastOptions['position'], HTMLElement>> = {}

/** By the green of a "#rrggbb" colour, which carries most of its brightness. */
const inkOn = (color: string) => (Number.parseInt(color.slice(3, 5), 16) > 150 ? '#101828' : '#fff')

export const toast: ShellPlugins['toast'] = {
  showWithOptions({ message, duration, position, addPixelsY = 0, styling }, success) {
    const background = styling?.backgroundColor ?? '#333333'
    const shown = element('div', { className: 'toast', role: 'status' }, message)
    Object.assign(shown.style, {
      background,
      color: inkOn(background),
      transform: `translateY(${addPixelsY}px)`,
    })
    const stack = (stacks[position] ??= draw(element('div', { className: `toasts ${position}` })))
    stack.append(shown)
    setTimeout(() => shown.remove(), typeof duration === 'number' ? duration : durations[duration])
    success?.()
  },
}
