/*
 * Creates notices through `notify` and checks what Quasar's real `Notify` plugin puts in the
 * document. Only the tests of the timeout and of swiping spy on `Notify.create`. All tests share
 * one page: the first one installs Quasar, and notices of earlier tests may still be on the
 * screen. So the later tests find their notice by its text or its id class, not by its place in
 * the list.
 */
import { LoadingBar, Notify, Quasar } from 'quasar'
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { useTexts } from '../../../tests/support/core'
import { notify, showWaitingNotices } from './notify'

const shown = () => [...document.querySelectorAll<HTMLElement>('.q-notification')]
const labels = (notice?: HTMLElement) =>
  [...(notice?.querySelectorAll('button') ?? [])].map((button) => button.textContent)

function installQuasar() {
  createApp({ render: () => null })
    .use(Quasar, { plugins: { Notify, LoadingBar } })
    .mount(document.createElement('div'))
}

beforeEach(() => {
  useTexts({
    generic: { slideToClose: 'Slide to close', details: 'Details' },
    referral: { learnMore: 'Learn more' },
  })
})

// This must be the first test of the file, because Quasar stays installed afterwards.
it('shows early notices once Quasar is installed', async () => {
  notify.info({ text: 'Early' })
  // The trailing call dismisses this notice while it is still held, so `showWaitingNotices` must
  // skip it.
  notify.info({ text: 'Dismissed before it showed' })()
  installQuasar()
  showWaitingNotices()
  await nextTick()
  expect(shown().map((notice) => notice.querySelector('.q-notification__message')?.textContent)).toEqual([
    'EarlySlide to close',
  ])
})

it('shows equal notices as one with a counter, and its buttons before its links', async () => {
  // `text` wins over `title`, so both calls get the id "n-id-saved-positive", which is also their
  // group. "Undo" replaces the close button, and the links follow in the order of `linkButtons`,
  // not of these options.
  const options = {
    title: 'Not shown',
    text: 'Saved',
    actions: [{ label: 'Undo' }],
    details: '/d',
    learnMore: '/l',
  }
  notify.success(options)
  const dismiss = notify.success(options)
  await nextTick()
  const notices = document.querySelectorAll<HTMLElement>('.q-notification.n-id-saved-positive.type-positive')
  expect(notices).toHaveLength(1)
  expect(notices[0]?.querySelector('.q-notification__badge')?.textContent).toBe('2')
  expect(labels(notices[0])).toEqual(['Undo', 'Learn more', 'Details'])

  dismiss()
  await nextTick()
  // A removed notice can stay in the document while it fades out, so one with a "leave" class
  // counts as gone.
  expect(document.querySelector('.n-id-saved-positive:not([class*="leave"])')).toBeNull()
})

it('shows the notices for a corner and for the middle in one list on small screens', async () => {
  notify.info({ text: 'In the middle', position: 'top' })
  notify.info({ text: 'In the corner', position: 'top-right' })
  await nextTick()
  // Quasar has one parent element per position, so equal parents show that "top-right" was cut to
  // "top". This needs a window for which `Screen.lt.lg` is true.
  const listOf = (text: string) =>
    shown().find(({ textContent }) => textContent?.startsWith(text))?.parentElement
  expect(listOf('In the corner')).toBe(listOf('In the middle'))
})

it('shows no close button in an unclosable notice', async () => {
  notify.notice({ text: 'Reconnecting', permanent: true, unclosable: true })
  await nextTick()
  const notice = shown().find(({ textContent }) => textContent?.includes('Reconnecting'))
  expect([notice?.textContent, labels(notice)]).toEqual(['Reconnecting', []])
})

// A notice is pale only if neither colour is given. With `textColor` alone, the background falls
// back to the type, hence "bg-info".
it.each([
  [{}, ['q-notification--pale', 'text-pemix-black']],
  [{ color: 'secondary' }, ['bg-secondary', 'text-white']],
  [{ textColor: 'white' }, ['bg-info', 'text-white']],
])('a notice with %j has the classes %j', async (options, look) => {
  const text = `Look ${JSON.stringify(options)}`
  notify.info({ text, ...options })
  await nextTick()
  const classes = shown()
    .find(({ textContent }) => textContent?.startsWith(text))
    ?.className.split(' ')
  expect(classes?.filter((name) => /pale|^bg-|^text-/.test(name)).sort()).toEqual(look)
})

it.each([
  [{ hideAfter: 3 }, 3000],
  [{ timeout: 15 }, 15000],
  [{}, 8000],
  [{ permanent: true, hideAfter: 15 }, 0],
])('a notice with %j is shown for %i ms', (options, timeout) => {
  // Nothing is drawn here, since only the settings matter. A timeout of 0 keeps Quasar from
  // closing the notice by itself.
  const create = vi.spyOn(Notify, 'create').mockReturnValue(() => {})
  notify.error({ text: 'Time', ...options })
  expect(create).toHaveBeenCalledWith(expect.objectContaining({ timeout }))
})

it.each([
  [99, {}, false],
  [-100, {}, true],
  [101, { permanent: true, unclosable: true }, true],
])('a swipe of %i px on a notice with %j closes it: %s', async (distance, options, dismisses) => {
  // Fake timers must be on before the notice is created, because its swipe handlers are attached
  // 1000 ms later.
  vi.useFakeTimers()
  const remove = vi.fn()
  // Taken before the spy is set, so that the notice is really drawn. Looked up inside the mock,
  // `Notify.create` would be the spy calling itself.
  const create = Notify.create.bind(Notify)
  vi.spyOn(Notify, 'create').mockImplementation((options) => {
    create(options)
    return remove
  })
  notify.notice({ text: `Swipe ${distance}`, ...options })
  await nextTick()
  vi.advanceTimersByTime(1000)

  const notice = shown().find(({ textContent }) => textContent?.startsWith(`Swipe ${distance}`))
  const touch = (type: string, screenX: number) =>
    notice?.dispatchEvent(Object.assign(new Event(type), { changedTouches: [{ screenX }] }))
  // With 99, the finger goes from 200 to 249.5, which moves the notice by 49.5 px, and lifts at
  // 299, 1 px short of the limit. With -100, the limit is just reached.
  touch('touchstart', 200)
  touch('touchmove', 200 + distance / 2)
  expect(notice?.style.transform).toBe(`translateX(${distance / 2}px)`)
  touch('touchend', 200 + distance)
  expect(remove).toHaveBeenCalledTimes(dismisses ? 1 : 0)
})
