import { afterEach, expect, it, vi } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'

afterEach(() => void vi.useRealTimers())

it('widens its circle each minute, is rejected by one specialist alone, and ends', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const backend = createBackend()
  const [client, specialist] = [askAs(backend, 'client'), askAs(backend, 'specialist')]
  const read = async (reply: Promise<Response>) => (await reply).json()
  const waiting = () => read(specialist('/rest/clientDashboard/proactiveSearchNotifications'))
  const afterAMinute = async () => {
    vi.advanceTimersByTime(60_000)
    backend.tick()
    return (await read(client('/rest/v2/clientDashboard/proactiveSearchInfo'))).proactiveSearchInfo
  }

  const { id: domainID } = (await read(client('/rest/v2/public/domains'))).at(-1)
  const query = { languageID: 'EN', domainID, specialityIDs: [14], message: 'Help' }
  expect(await read(client('/rest/v2/client/startProactiveSearch', query))).toMatchObject({ reached: 2 })
  const [{ proSearchID }] = await waiting()
  await specialist('/rest/v2/specialist/respondToProactiveSearch', { id: proSearchID, data: '' })
  expect(await waiting()).toEqual([])

  expect(await afterAMinute()).toMatchObject({ level: 1, reached: 3, responded: 1, secondsLeft: 120 })
  expect(await afterAMinute()).toMatchObject({ level: 2, reached: 4 })
  expect(await afterAMinute()).toBeNull()
})
