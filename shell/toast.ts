import { draw, element } from './screen'

const durations = { short: 2000, long: 4000 }

export const toast: ShellPlugins['toast'] = {
  showWithOptions({ message, duration, position, addPixelsY = 0, styling }, success) {
    const shown = draw(element('div', { className: `toast ${position}`, role: 'status' }, message))
    shown.style.background = styling?.backgroundColor ?? '#333'
    shown.style.transform = `translateY(${addPixelsY}px)`
    setTimeout(() => shown.remove(), typeof duration === 'number' ? duration : durations[duration])
    success?.()
  },
}
