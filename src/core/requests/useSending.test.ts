/*
 * Checks that a failure notice stays up until the next `send`, which dismisses it even if its own
 * request succeeds.
 */
import { expect, it, vi } from 'vitest'
import { hint } from '@/core/notices/hint'
import { notify } from '@/core/notices/notify'
import { useSending } from './useSending'

it('removes the notice of a failed request at the next attempt', async () => {
  const dismiss = vi.fn()
  vi.spyOn(notify, 'error').mockReturnValue(dismiss)
  const { send } = useSending()
  // This request resolves, so its notice comes from `hint.error`, not from the `catch` in `send`.
  await send(async () => hint.error({ title: 'Server error' }))
  expect(dismiss).not.toHaveBeenCalled()
  await send(async () => {})
  expect(dismiss).toHaveBeenCalledOnce()
})
