const DISMISS_DISTANCE = 100

/** Lets a notice follow the finger sideways. A swipe of 100 px either way dismisses it, a shorter one snaps back. */
export function dismissOnSwipe(notice: HTMLElement, dismiss: () => void): void {
  let start: number | undefined
  const distance = (event: TouchEvent) => (event.changedTouches[0]?.screenX ?? 0) - (start ?? 0)
  const moveTo = (left: number) => {
    notice.style.transition = left ? 'none' : ''
    notice.style.transform = left ? `translateX(${left}px)` : ''
  }

  notice.ontouchstart = (event) => {
    start = event.changedTouches[0]?.screenX
  }
  notice.ontouchmove = (event) => moveTo(distance(event))
  notice.ontouchend = (event) => {
    if (Math.abs(distance(event)) >= DISMISS_DISTANCE) dismiss()
    else moveTo(0)
  }
  notice.ontouchcancel = () => moveTo(0)
}
