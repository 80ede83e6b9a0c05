/*
 * Drives the captcha code against a fake `grecaptcha`, from loading the script through rendering
 * the widget to the token. Mounting a component already starts the rendering, so a test sets up
 * the service or the failing script before it mounts. The fake is removed after each test, so the
 * next one starts without a loaded service.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { defineComponent } from 'vue'
import { config } from '@/core/config'
import { notify } from '@/core/notices/notify'
import { settings } from '@/core/settings'
import { useTexts } from '../../tests/support/core'
import { renderCaptchaBox, useCaptcha } from './captcha'

useTexts()
afterEach(() => delete window.grecaptcha)

/** Mocks the captcha service. Each call returns the next of the given tokens. */
function playService(...tokens: string[]) {
  // The index in this list is the widget's id. `push` returns the new length, so the first widget
  // gets 1 - 1 = 0.
  const callbacks: (() => void)[] = []
  let token = ''
  window.grecaptcha = {
    ready: (run) => run(),
    render: (_, { callback }) => callbacks.push(callback) - 1,
    // The callback runs at once, so `solve` must have set its `answer` before it calls this. When
    // the tokens are used up, the token is empty.
    execute(id) {
      token = tokens.shift() ?? ''
      callbacks[id]!()
    },
    getResponse: () => token,
    reset: () => (token = ''),
  }
}

function mountForm() {
  // `mount` runs the setup function synchronously, so the variable is set before it is returned.
  let captcha!: ReturnType<typeof useCaptcha>
  mount(
    defineComponent(() => {
      captcha = useCaptcha()
      return () => null
    }),
  )
  return captcha
}

it('returns a new token for each request, and tells the user if there is none', async () => {
  const notice = vi.spyOn(notify, 'notice').mockReturnValue(() => {})
  playService('first', 'second', '')
  const { solve } = mountForm()
  expect([await solve(), await solve()]).toEqual(['first', 'second'])
  expect(notice).not.toHaveBeenCalled()
  // The third token is empty: the widget reports success, but `getResponse` has nothing to return,
  // so the user gets a notice instead of an error.
  expect(await solve()).toBeUndefined()
  expect(notice).toHaveBeenCalled()
})

it('tells the user that the captcha could not be loaded, and loads it again', async () => {
  const error = vi.spyOn(notify, 'error').mockReturnValue(() => {})
  // The script fails as soon as it is added to the page, without a request.
  vi.spyOn(document.head, 'append').mockImplementation((script) =>
    (script as HTMLScriptElement).onerror!(new Event('error')),
  )
  const { solve } = mountForm()
  // The attempt made on mounting has to fail first, so that `solve` starts a new one. That first
  // failure is only logged, which is why the user sees one error and not two.
  await flushPromises()
  expect(await solve()).toBeUndefined()
  expect(error).toHaveBeenCalledTimes(1)

  // The fake clock must be in place before `solve` starts the timeout of 10,400 ms. As the script
  // now neither loads nor fails, only that timeout can end the wait.
  vi.useFakeTimers()
  vi.spyOn(document.head, 'append').mockImplementation(() => {})
  const hanging = solve()
  await vi.advanceTimersByTimeAsync(10_400)
  expect(await hanging).toBeUndefined()
  expect(error).toHaveBeenCalledTimes(2)

  // The service's first script has arrived, but not the second one, which it loads.
  window.grecaptcha = { ready() {} } as unknown as typeof window.grecaptcha
  // `render` is still missing, so the script is added again, and this time the complete service is
  // there before `onload` fires.
  vi.spyOn(document.head, 'append').mockImplementation((script) => {
    playService('token')
    ;(script as HTMLScriptElement).onload!(new Event('load'))
  })
  expect(await solve()).toBe('token')
})

it('renders the invisible captcha and the checkbox with a key each', async () => {
  playService()
  const render = vi.spyOn(window.grecaptcha!, 'render')
  settings.captchaBoxKey = 'box key'
  mountForm()
  // Lets the invisible widget render first, because the expected keys are compared in order.
  await flushPromises()
  await renderCaptchaBox(document.createElement('div'), () => {})
  expect(render.mock.calls.map(([, { sitekey }]) => sitekey)).toEqual([config.RECAPTCHA_SITE_KEY, 'box key'])
})
