import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { eventBus } from '@/core/eventBus'
import { askConfirmation } from '@/core/notices/confirmation'
import { hint } from '@/core/notices/hint'
import type { Appointment } from '@/types/appointment'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import {
  approveNewTime,
  cancelAppointment,
  changeSessionType,
  loadAppointmentEvents,
  rescheduleAppointment,
} from '.'

vi.mock('@/core/notices/confirmation')

const answer = (...answers: boolean[]) => {
  vi.mocked(askConfirmation).mockReset()
  for (const isOk of answers) vi.mocked(askConfirmation).mockResolvedValueOnce(isOk)
}
const refusal = (body: object) => () => Response.json(body, { status: 400 })

beforeEach(() => mountApp({ render: () => null }))

it('turns the loaded appointments into events named after the other person', async () => {
  const times = {
    sd: 0,
    startDate: new Date(2026, 0, 5, 10).getTime(),
    ed: new Date(2026, 0, 5, 11, 30).getTime(),
  }
  const row = { ...times, specialist: 'Andrei', customer: 'Maya', canSeeOnlineDetails: false }
  answerRequests({
    '*': [
      { ...row, status: 'BOOKED', canBeEdited: false },
      { ...row, status: 'CLOSED' },
      { ...row, status: 'CANCELED' },
    ],
  })

  expect((await loadAppointmentEvents('cust', {})).data).toMatchObject([
    { duration: '01:30', name: 'Andrei', className: 'bg-green app-noedit', canSeeOnlineDetails: false },
    { index: 1, className: 'bg-grey', canSeeOnlineDetails: true },
    { className: 'bg-grey app-canceled' },
  ])
  expect((await loadAppointmentEvents('prov', {})).data[0]?.name).toBe('Maya')
})

it('sends special characters in a reason, and returns no new status if the user or the back end says no', async () => {
  const asked = answerRequests({ '*': {}, 'GET /rest/v2/appointment/a1/prov/approveNewTime': refusal({}) })
  answer(false, true, true)
  expect(await cancelAppointment('a1', 'prov', 'ill')).toBeUndefined()
  expect(asked).toEqual([])

  expect(await cancelAppointment('a1', 'prov', 'flu & fever #2')).toBe('CANCELED')
  expect(new URLSearchParams(asked[0]?.request.split('?')[1]).get('reason')).toBe('flu & fever #2')
  expect(await approveNewTime('a1', 'prov')).toBeUndefined()
})

it('reloads the lists after a change, and if it gets no reply, since repeating it could undo it', async () => {
  const reload = vi.fn()
  eventBus.on('reload', reload)
  onTestFinished(() => void eventBus.off('reload', reload))
  const app = { id: 'a1', sessionTypeCode: 'Online' } as Appointment
  answer(true, true, true)
  answerRequests({ '*': refusal({}) })
  await changeSessionType(app)
  expect(reload).not.toHaveBeenCalled()
  answerRequests({ '*': new TypeError('offline') })
  await changeSessionType(app)
  expect(reload).toHaveBeenCalledTimes(1)
  answerRequests({ '*': {} })
  await changeSessionType(app)
  expect(reload).toHaveBeenCalledTimes(2)
})

it.each(['Just taken', { message: 'Just taken' }])('says why a new time is refused: %j', async (reason) => {
  const tell = vi.spyOn(hint, 'error')
  answer(true)
  answerRequests({ '*': refusal({ errorMessage: reason }) })
  await expect(rescheduleAppointment({ id: 'a1', sd: 0 }, 'cust')).rejects.toBeUndefined()
  expect(tell).toHaveBeenCalledWith(expect.objectContaining({ text: '[PNT]: Just taken' }))
})

describe('a new time that overlaps unbooked appointments', () => {
  const sd = new Date(2026, 1, 3, 15)

  it.each([
    ['prov', [true, true], ['reschedule', 'confirmReschedule'], { value: { id: 'a1', startDate: sd } }],
    ['prov', [true, false], ['reschedule'], { reason: 'cancel' }],
    ['cust', [true], ['proposeNewTime'], { status: 'rejected', reason: undefined }],
  ])('as "%s", with the answers %j to the questions, sends %j', async (role, answers, actions, result) => {
    const asked = answerRequests({
      '*': refusal({ errorCode: -15, errorMessage: 'Open hour' }),
      'POST /rest/v2/appointment/action/confirmReschedule': {},
    })
    answer(...answers)

    expect(await Promise.allSettled([rescheduleAppointment({ id: 'a1', sd }, role)])).toMatchObject([result])
    expect(askConfirmation).toHaveBeenCalledTimes(answers.length)
    expect(vi.mocked(askConfirmation).mock.calls[0]?.[0]).toContain('Tuesday, 03 February, 15:00')
    expect(asked.map(({ request, body }) => [request.split('/').pop(), body])).toEqual(
      actions.map((action) => [action, { id: 'a1', startDate: sd.toISOString() }]),
    )
  })
})
