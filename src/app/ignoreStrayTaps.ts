/** The elements that react to taps. An icon belongs to the button around it. */
const controls = 'a, button, label, [role]:not([role=img]), [tabindex]'
/** Two taps are at the same place if they are at most this many pixels apart. */
const reach = 20
/** A new control ignores taps for this many milliseconds, since nobody can have read it yet. */
const readingTime = 400
/** After this many milliseconds, the next tap no longer has to do with this one. */
const watchTime = 3000

interface Place {
  x: number
  y: number
}

interface Tap extends Place {
  control: Element | null
  /** The control that the screen shows at this place now, and since when. */
  shown: Element | null
  since: number
}

/**
 * Many people tap everything twice, and everybody taps again when nothing seems to happen. By then, another control may
 * have taken the place of the tapped one. This function makes such a control ignore the second tap.
 */
export function ignoreStrayTaps(): void {
  let last: Tap | undefined
  let isFinger = false
  let isStray = false

  addEventListener('pointerdown', ({ pointerType }) => (isFinger = pointerType !== 'mouse'), true)
  // The user has scrolled, and expects something else at this place.
  addEventListener('pointercancel', () => (last = undefined), true)
  // Dialogs close on the `mousedown` beside them. After a tap, the browser sends it together with the `click`.
  addEventListener('mousedown', onPress, true)
  addEventListener('click', (event) => event.detail && isStray && stop(event), true)

  function onPress(event: MouseEvent): void {
    // `detail` counts the presses of a double click, and is 0 for events from a key or a script. With a mouse, only the
    // second half of a double click can be a mistake.
    isStray = event.detail > (isFinger ? 0 : 1) && hitsNewControl(event)
    if (isStray) stop(event)
    else watch(event)
  }

  function hitsNewControl({ x, y, timeStamp }: MouseEvent): boolean {
    if (!last || Math.hypot(x - last.x, y - last.y) > reach) return false
    const control = controlAt(last)
    if (control === last.control || controlAt({ x, y }) === last.control) return false
    // A busy phone may handle a tap late. It has then created another control, but not shown it yet.
    return control !== last.shown || timeStamp - last.since < readingTime
  }

  function watch({ x, y, timeStamp }: MouseEvent): void {
    const control = controlAt({ x, y })
    const tap: Tap = { x, y, control, shown: control, since: timeStamp }
    last = tap
    requestAnimationFrame(function look(): void {
      if (tap !== last) return
      const now = performance.now()
      if (now - timeStamp > watchTime) return void (last = undefined)
      const shown = controlAt(tap)
      if (shown !== tap.shown) Object.assign(tap, { shown, since: now })
      requestAnimationFrame(look)
    })
  }
}

const controlAt = ({ x, y }: Place) => document.elementFromPoint(x, y)?.closest(controls) ?? null

function stop(event: Event): void {
  event.preventDefault()
  event.stopImmediatePropagation()
}
