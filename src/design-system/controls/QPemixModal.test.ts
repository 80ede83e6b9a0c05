/*
 * Drives modals with fake time and real DOM events, and compares the results that they emit. Since
 * a modal only reports what the user wants, it stays open until its props change or its page goes
 * away. The tests therefore change the props themselves, and let time pass for the transitions and
 * countdowns. Modals are rendered outside their wrappers, so elements are looked up in `document`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { defineComponent, h, KeepAlive } from 'vue'
import { mountApp } from '../../../tests/support/mountApp'
import OneActionDialog from './OneActionDialog.vue'
import QPemixModal, { type ModalResult } from './QPemixModal.vue'

beforeEach(() => void vi.useFakeTimers())

/**
 * Moves the fake clock and lets promises settle between timers. The tests mostly pass 400 ms after
 * opening or closing, which is longer than Quasar's default transition of 300 ms.
 */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)
/**
 * The events bubble, so a key pressed on an element also reaches listeners on `window`. With
 * `types`, a test can send one half of a key press.
 */
const press = (key: string, target: EventTarget = window, types = ['keydown', 'keyup']) =>
  types.forEach((type) => target.dispatchEvent(new KeyboardEvent(type, { key, bubbles: true })))
/**
 * The `!` only affects the type. The result can still be null, which the test of a closed modal
 * expects.
 */
const find = (selector: string) => document.querySelector<HTMLElement>(selector)!

/** Mounts a modal, and collects the results that it emits. */
async function modalWith(props: Record<string, unknown>) {
  const results: string[] = []
  const modal = await mountApp(QPemixModal, {
    props: {
      modelValue: true,
      onAction: ({ simple, detailed }: ModalResult) => results.push(`${simple} ${detailed}`),
      ...props,
    },
  })
  return { modal, results }
}

describe('a modal', () => {
  it('emits how the user wants to close it, but stays open', async () => {
    const { results } = await modalWith({ cancel: true, save: true })
    await pass(400)

    find('.pemix-modal__header .q-btn').click()
    // The main button and the right button each press the backdrop, but the results contain one
    // `action_backdrop`: a right click doesn't count.
    for (const button of [0, 2])
      find('.q-dialog__backdrop').dispatchEvent(new MouseEvent('mousedown', { button }))
    press('Escape')
    document.querySelectorAll<HTMLElement>('.pemix-modal__footer .q-btn').forEach((button) => button.click())

    expect(results).toEqual([
      'hide action_close',
      'hide action_backdrop',
      'hide action_esc',
      'hide action_cancel',
      'action action_save',
    ])
    // Five results have been emitted, but `modelValue` is still true, so the modal is still there.
    expect(find('.pemix-modal')).toBeTruthy()
  })

  it('emits `afterHide` even if `KeepAlive` deactivates the modal while it is closing', async () => {
    const onAfterHide = vi.fn()
    const tabs = defineComponent({
      props: { isShown: Boolean, isAside: Boolean },
      setup: (props) => () =>
        h(KeepAlive, () =>
          props.isAside ? null : h(QPemixModal, { modelValue: props.isShown, onAfterHide }),
        ),
    })
    const page = await mountApp(tabs, { props: { isShown: true } })
    await pass(400)

    await page.setProps({ isShown: false })
    // No time passes between the two changes, so the modal is deactivated in the middle of its
    // closing transition. `afterHide` must then be neither lost nor emitted twice.
    await page.setProps({ isAside: true })
    await pass(400)
    expect(onAfterHide).toHaveBeenCalledOnce()
  })

  it('closes with its page inside `KeepAlive`, even while its action runs', async () => {
    // This promise doesn't settle, so the action is still running when the page is deactivated.
    const run = () => new Promise(() => {})
    const dialog = { title: 'Note', action: { name: 'SAVE', label: 'Save' }, run, hasUserText: true }
    const tabs = ({ isAside }: { isAside?: boolean }) =>
      h(KeepAlive, () => (isAside ? null : h(OneActionDialog, dialog)))
    const page = await mountApp(tabs)
    await pass(400)
    find('[data-tst-field=SAVE]').click()
    await page.setProps({ isAside: true })
    await pass(400)
    expect(find('.pemix-modal')).toBeNull()
  })

  it('reacts to Esc only while it is the top modal, in whatever order modals close', async () => {
    const lower = await modalWith({})
    await pass(400)
    const upper = await modalWith({})
    await pass(400)

    press('Escape')
    expect([lower.results, upper.results]).toEqual([[], ['hide action_esc']])

    // The lower modal closes first. The upper one must remain the top modal and receive the next
    // Esc, which makes two results.
    await lower.modal.setProps({ modelValue: false })
    await pass(400)
    press('Escape')
    expect(upper.results).toHaveLength(2)

    // With both modals gone, Esc must reach neither. The counts therefore stay at 0 and 2.
    upper.modal.unmount()
    press('Escape')
    expect([lower.results.length, upper.results.length]).toEqual([0, 2])
  })

  it('leaves Esc to a list that is open above it, and to the browser’s own search', async () => {
    const { results } = await modalWith({})
    await pass(400)
    const list = document.body.appendChild(document.createElement('div'))
    // An element with the class of Quasar's menu is enough for the modal to leave Esc alone.
    list.className = 'q-menu'

    press('Escape')
    // The list now keeps the keyup to itself, so `window` gets only the keydown.
    list.addEventListener('keyup', (event) => event.stopPropagation())
    press('Escape', list)
    list.remove()
    // The list is gone, but this keyup ends a press that began while it was open. The same happens
    // when Esc closes the browser's search: the page may get a keyup without its keydown. Neither
    // may close the modal.
    press('Escape', window, ['keyup'])
    // The user holds the key a little longer.
    window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', repeat: true }))
    press('Escape', window, ['keyup'])
    expect(results).toEqual([])
  })
})

describe('a modal button with a countdown', () => {
  const join = { name: 'SAVE', label: 'Join', autoTriggerTime: 3 }
  const button = () => find('[data-tst-field="SAVE"]')

  it('the button’s action runs once, when the countdown has ended', async () => {
    const { results } = await modalWith({ actions: [join] })
    const labels = []
    // After one second the label still shows 3, and after four the number is gone. Even then the
    // action hasn't run yet, so the results are empty until more time passes.
    for (let second = 1; second <= 4; second += 1) {
      await pass(1000)
      labels.push(button().textContent)
    }
    expect(labels).toEqual(['Join (3)', 'Join (2)', 'Join (1)', 'Join'])
    expect(results).toEqual([])

    await pass(5000)
    expect(results).toEqual(['action SAVE'])
  })

  it('the button’s action doesn’t run again after a click has ended the countdown', async () => {
    const { results } = await modalWith({ actions: [join] })
    await pass(2500)
    button().click()
    // This wait goes well beyond the end of the countdown, so a timer that survived the click
    // would add a second result.
    await pass(5000)
    expect(results).toEqual(['action SAVE'])
    expect(button().textContent).toBe('Join')
  })

  it.each([
    ['the modal is hidden', { modelValue: false }],
    ['the button is disabled', { actions: [{ ...join, disable: true }] }],
  ])('the countdown doesn’t run the button’s action while %s', async (_, change) => {
    const { modal, results } = await modalWith({ actions: [join] })
    await pass(2000)
    // Both changes come during the countdown. The disabled button still has its `autoTriggerTime`,
    // so `disable` alone must stop the action.
    await modal.setProps(change)
    await pass(5000)
    expect(results).toEqual([])
  })
})
