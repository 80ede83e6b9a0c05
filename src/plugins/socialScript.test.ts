import { expect, it, vi } from 'vitest'
import { loadScript } from './loadScript'
import { loadSocialScript } from './socialScript'

vi.mock('./loadScript')

it('loads the script once the app id is known, and passes the id on', async () => {
  const init = vi.fn()
  await loadSocialScript('')
  expect(loadScript).not.toHaveBeenCalled()
  await loadSocialScript('id')
  expect(loadScript).toHaveBeenCalled()
  vi.stubGlobal('FB', { init })
  window.fbAsyncInit!()
  expect(init).toHaveBeenCalledWith(expect.objectContaining({ appId: 'id' }))
})
