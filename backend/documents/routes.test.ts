// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { storeFile } from '../files/store'
import { demoAccount } from '../people/records'

const backend = createBackend()
/**
 * The bytes 255 and 128 aren't valid UTF-8 here, so the comparison would fail if the file were
 * turned into text on its way.
 */
const bytes = Uint8Array.of(0, 255, 128, 10)
const readers = ['client', 'specialist'].map((word) => demoAccount(backend, word).id)
/**
 * The name tests the encoding of the header: "Ș" becomes two bytes, and the apostrophe needs extra
 * care because `encodeURIComponent` leaves it as it is.
 */
const { id } = storeFile(backend, new File([bytes], "Ștefan's scan.png", { type: 'image/png' }), readers)

it.each(['client', 'specialist'])('returns a stored file to the %s who may read it', async (word) => {
  const ask = askAs(backend, word)
  const info = await ask(`/rest/client/fileInfo?fileID=${id}`)
  expect(await info.json()).toEqual({ filename: "Ștefan's scan.png", mimeType: 'image/png' })

  const download = await ask(`/rest/client/fileDownload?fileID=${id}`)
  expect(Object.fromEntries(download.headers)).toEqual({
    'cache-control': 'no-store',
    'content-type': 'image/png',
    'content-disposition': "attachment; filename*=UTF-8''%C8%98tefan%27s%20scan.png",
  })
  expect(new Uint8Array(await download.arrayBuffer())).toEqual(bytes)
})

// A missing file gets the same status as a forbidden one, so the status doesn't reveal which ids
// exist. A visitor is refused with a different one.
it.each([
  ['another client', 'company', id, 400],
  ['a visitor', undefined, id, 403],
  ['anybody if the file doesn’t exist', 'client', id + 1, 400],
])('refuses a file to %s', async (_, word, fileID, status) => {
  for (const request of ['fileInfo', 'fileDownload']) {
    expect((await askAs(backend, word)(`/rest/client/${request}?fileID=${fileID}`)).status).toBe(status)
  }
})
