import { notchPlugin } from '@/plugins/notch'

const SETTLE = 100

/** Keeps `--notch-inset-right`, `-bottom` and `-left` and the body's class "body--notch-top" up to date. */
export function watchNotchInsets(): void {
  window.addEventListener('resize', onResize)
  if (document.readyState === 'complete') refresh()
  else window.addEventListener('load', refresh)
}

function refresh(): void {
  refreshNotchInsets()
  updateNotchTopClass()
}

let marginBefore: string | undefined

/** After a rotation, a brief change of the top margin makes the web view recalculate its safe area. */
function onResize(): void {
  const { style } = document.body
  marginBefore ??= style.marginTop
  style.marginTop = '1px'
  refreshNotchInsets()
  setTimeout(() => {
    if (marginBefore !== undefined) style.marginTop = marginBefore
    marginBefore = undefined
    setTimeout(updateNotchTopClass, SETTLE)
  }, SETTLE)
}

export function refreshNotchInsets(): void {
  const notch = notchPlugin()
  if (!notch) return
  const sides = { right: notch.getInsetRight, bottom: notch.getInsetBottom, left: notch.getInsetLeft }
  for (const [side, ask] of Object.entries(sides)) {
    ask.call(
      notch,
      (pixels) => document.documentElement.style.setProperty(`--notch-inset-${side}`, `${pixels}px`),
      (error) => console.error(`Failed to get insets ${side}:`, error),
    )
  }
}

function updateNotchTopClass(): void {
  const style = getComputedStyle(document.documentElement)
  const hasInset = ['--safea-area-top', '--notch-inset-top'].some((name) =>
    Boolean(Number.parseInt(style.getPropertyValue(name), 10)),
  )
  document.body.classList.toggle('body--notch-top', hasInset)
}
