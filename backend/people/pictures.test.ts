import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'

const backend = createBackend()
const rectangle = { x: 10, y: 20, width: 160, height: 168 }

function form(crop: object = rectangle, type = 'image/png') {
  const sent = new FormData()
  sent.append('cropData', JSON.stringify(crop))
  sent.append('file', new File(['picture'], 'me', { type }))
  return sent
}

it('shows a signature to its owner and an administrator alone', async () => {
  const path = '/api/medical-service/signature'
  await askAs(backend, 'specialist')(path, form())
  const seen = await askAs(backend, 'admin')(`${path}?forUser=2001`)
  expect(await seen.text()).toContain('viewBox="10 20 160 168"')
  expect((await askAs(backend, 'client')(`${path}?forUser=2001`)).status).toBe(403)
})

it.each([
  ['a crop that is markup', form({ ...rectangle, x: '"><script>' })],
  ['a file that is no picture', form(rectangle, 'text/html')],
])('refuses %s', async (_, sent) => {
  expect((await askAs(backend, 'client')('/rest/v2/client/uploadUserPhoto', sent)).status).toBe(400)
})
