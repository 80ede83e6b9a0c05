import type { ToastOptions } from '@/plugins/toast'
import { draw, element } from './screen'

const durations = { short: 2000, long: 4000 }

/** Toasts at the same position share a container, which stacks them. */
const stacks: Partial<Record<ToastOptions['position'], HTMLElement>> = {}

/** Chooses dark or white text for a "#rrggbb" background by its green part, which adds most to the brightness. */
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
