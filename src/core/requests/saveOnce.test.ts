import { expect, it, vi } from 'vitest'
import { createSaveOnce } from './saveOnce'
import { TransportError } from './transport'

it('changes what a save without a reply has stored until that works, and then adds anew', async () => {
  const lost = new TransportError('Network error')
  const refused = new TransportError('Refused', { status: 400, data: {}, url: '' })
  const save = vi.fn().mockRejectedValueOnce(lost).mockRejectedValueOnce(refused).mockResolvedValue(true)
  const find = vi.fn().mockRejectedValueOnce(lost).mockResolvedValue(7)
  const tellHost = vi.fn()
  const saveOnce = createSaveOnce<{ id?: number; text: string }, unknown>(save, find, tellHost)

  const outcomes = []
  for (const text of ['first', 'offline', 'too short', 'second', 'another'])
    outcomes.push(await saveOnce({ text }).catch((error) => error))
  expect(outcomes).toEqual([lost, lost, refused, true, true])
  expect(save.mock.calls.flat()).toEqual([
    { text: 'first' },
    { text: 'too short', id: 7 },
    { text: 'second', id: 7 },
    { text: 'another' },
  ])
  expect(find).toHaveBeenCalledWith({ text: 'first' })
  expect(tellHost).toHaveBeenCalledOnce()
})
