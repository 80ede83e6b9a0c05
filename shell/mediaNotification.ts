/*
 * Draws a playback bar with a slider and buttons, and reports what the user does with them as JSON
 * strings. `subscribe` stores the single handler that `press` calls, so a later one replaces it.
 * `create` builds the bar and points `showPlaying` at it, which is how `updatePlaying` reaches the
 * current slider and timer.
 */
import type { MediaNotificationControls } from '@/plugins/mediaNotification'
import { draw, element } from './screen'

let tell: (message: string) => void = () => {}
/**
 * Moving the slider to 42 sends `{"message":"music-controls-seek-to","value":42}`. For the buttons
 * `value` is undefined, so `JSON.stringify` leaves it out.
 */
const press = (button: string, value?: number) =>
  tell(JSON.stringify({ message: `music-controls-${button}`, value }))

let bar: HTMLElement | undefined
let showPlaying: (isPlaying: boolean, elapsed: number) => void = () => {}

/** Imitates the notification with which Android controls media playback. The page shows it above the bottom menu. */
export const mediaNotification: MediaNotificationControls = {
  create({ track, cover, duration, isPlaying, elapsed }, success) {
    bar?.remove()
    const slider = element('input', { type: 'range', ariaLabel: 'Position' })
    // A slider limits its value to its range, so `max` must be set first.
    Object.assign(slider, { max: String(duration), value: String(elapsed) })
    slider.onchange = () => press('seek-to', Number(slider.value))
    const toggle = element('button', { onclick: () => press('toggle-play-pause') })

    let clock: ReturnType<typeof setInterval> | undefined
    // The old timer is cleared first, or two would move the slider at once. A timer whose bar has
    // been removed ends itself at its next tick.
    showPlaying = (plays, position) => {
      clearInterval(clock)
      slider.value = String(position)
      toggle.textContent = plays ? 'Pause' : 'Play'
      if (plays)
        clock = setInterval(() => (slider.isConnected ? slider.stepUp() : clearInterval(clock)), 1000)
    }
    showPlaying(isPlaying, elapsed)

    const close = element('button', { ariaLabel: 'Close', onclick: () => press('destroy') }, '✕')
    bar = draw(
      element(
        'section',
        { className: 'media', ariaLabel: 'Now playing' },
        element('img', { src: `/${cover}`, alt: '' }),
        element('div', {}, element('strong', {}, track), slider),
        toggle,
        close,
      ),
    )
    success()
  },
  subscribe: (handler) => void (tell = handler),
  listen: () => {},
  updatePlaying: ({ isPlaying, elapsed }) => showPlaying(isPlaying, elapsed),
  destroy(done) {
    bar?.remove()
    done?.()
  },
}
