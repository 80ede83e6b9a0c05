// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { demoAccount } from './records'

/**
 * The tests share this backend, so uploads from one are still there in the next.
 */
const backend = createBackend()
const rectangle = { x: 10, y: 20, width: 160, height: 168 }

function form(crop: object = rectangle, type = 'image/png', bytes = Buffer.from('picture')) {
  const sent = new FormData()
  sent.append('cropData', JSON.stringify(crop))
  sent.append('file', new File([bytes], 'me', { type }))
  return sent
}

it('shows a signature only to its owner and to administrators', async () => {
  const path = '/api/medical-service/signature'
  await askAs(backend, 'specialist')(path, form())
  // The specialist posted without `forUser` and so stored the signature on its own record. The
  // administrator must name that record, or the request would be about the administrator.
  const seen = await askAs(backend, 'admin')(`${path}?forUser=2001`)
  expect(await seen.text()).toContain('viewBox="10 20 160 168"')
  expect((await askAs(backend, 'client')(`${path}?forUser=2001`)).status).toBe(403)
})

// Each form breaks one rule. The last file is one byte too long, as 5 * 1024 * 1024 is 5242880.
it.each([
  ['crop data that contains markup', form({ ...rectangle, x: '"><script>' })],
  ['a file that is no picture', form(rectangle, 'text/html')],
  ['more than 5 MB', form(rectangle, 'image/png', Buffer.alloc(5242881))],
])('refuses %s', async (_, sent) => {
  expect((await askAs(backend, 'client')('/rest/v2/client/uploadUserPhoto', sent)).status).toBe(400)
})

async function uploadAs(word: string, sent = form()) {
  await askAs(backend, word)('/rest/v2/client/uploadUserPhoto', sent)
  const { photoPath } = await (await askAs(backend, word)('/rest/v2/client/personalInfo')).json()
  return `/rest${photoPath}`
}

it('shows a client’s photo only to those who have its URL, which changes with each photo', async () => {
  // The uploads run one after the other, so the second replaces the key of the first, whose URL
  // then gives 404. By id, the client's uploaded photo gives 404 too, but the specialist's is
  // found, because a specialist has a `practice`.
  const addresses = [await uploadAs('client'), await uploadAs('client')]
  await uploadAs('specialist')
  const byId = ['client', 'specialist'].map(
    (word) => `/rest/public/call/getPhoto/${demoAccount(backend, word).id}`,
  )
  const replies = await Promise.all([...addresses, ...byId].map((path) => askAs(backend)(path)))
  expect(replies.map(({ status }) => status)).toEqual([404, 200, 404, 200])
})

it.each([
  ['big-endian', '4d4d002a0000000800010112000300000001000600000000'],
  ['little-endian', '49492a000800000001001201030001000000060000000000'],
])('removes the %s metadata of a photo, except its orientation', async (_, tiff) => {
  // The place is planted three times: behind the metadata entries, in a separate segment and after
  // the end of the picture. Latin-1 stores `°` as one byte, which makes the text nine bytes long.
  const [home, pixels] = [Buffer.from('44°N 26°E', 'latin1').toString('hex'), 'ffda0002abcdffd9']
  const photo = `ffd8ffe10029457869660000${tiff}${home}fffe000b${home}${pixels}${home}`
  const address = await uploadAs('client', form(rectangle, 'image/jpeg', Buffer.from(photo, 'hex')))
  const [, served] = /base64,([^"]+)/.exec(await (await askAs(backend)(address)).text())!
  // Both rows expect the same bytes, so little-endian metadata is served in big-endian order too.
  expect(Buffer.from(served!, 'base64').toString('hex')).toBe(
    `ffd8ffe100224578696600004d4d002a00000008000101120003000000010006000000000000${pixels}`,
  )
})
