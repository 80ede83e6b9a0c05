/*
 * Plays five saves in a row against scripted replies and checks that a record whose save got no
 * reply isn't stored twice. The mocks use up their prepared failures in order, so the saves must
 * run one after the other.
 */
import { expect, it, vi } from 'vitest'
import { createSaveOnce } from './saveOnce'
import { TransportError } from './transport'

it('after a save without a reply, returns the stored record instead of saving it again', async () => {
  const lost = new TransportError('Network error')
  const refused = new TransportError('Refused', { status: 400, data: {}, url: '' })
  const save = vi.fn().mockRejectedValueOnce(lost).mockRejectedValueOnce(refused).mockResolvedValue('new')
  const find = vi.fn(async ({ text }: { text: string }) => (text === 'first' ? 'found' : undefined))
  find.mockRejectedValueOnce(lost)
  const onMaybeSaved = vi.fn()
  const saveOnce = createSaveOnce<{ id?: number; text: string }, string>(save, find, onMaybeSaved)

  const outcomes = []
  for (const text of ['first', 'first', 'too short', 'first', 'first'])
    outcomes.push(await saveOnce({ text }).catch((error) => error))
  // The first save is lost. The second attempt only looks the record up, and that fails too. "too
  // short" is saved and refused, but the doubt about "first" remains, so the fourth attempt finds
  // it. With that settled, the fifth saves again.
  expect(outcomes).toEqual([lost, lost, refused, 'found', 'new'])
  expect(save.mock.calls.flat()).toEqual([{ text: 'first' }, { text: 'too short' }, { text: 'first' }])
  expect(onMaybeSaved).toHaveBeenCalledOnce()
})
