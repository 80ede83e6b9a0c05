/*
 * Mounts the upload dialog with a picture, and checks what is sent and what "close" carries: the
 * preview after an upload, nothing after a refusal.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import UploadPhoto from './UploadPhoto.vue'

const rectangle = { x: 1, y: 2, width: 160, height: 168, rotate: 0, scaleX: 1, scaleY: 1 }
// The real cropper measures and draws, which only works in a browser.
vi.mock('./useCropper', () => ({
  // Vitest runs this factory before `rectangle` is initialised, so only `crop()`, which is called
  // later, may read it.
  useCropper: () => ({ isReady: true, start() {}, crop: () => ({ rectangle, preview: 'data:cropped' }) }),
}))

beforeEach(() => {
  for (const kind of ['success', 'error'] as const) vi.spyOn(notify, kind).mockReturnValue(() => {})
})

const fileOf = (size: number) => new File([new Uint8Array(size)], 'me.png', { type: 'image/png' })
/**
 * Searches the whole body, as the dialog may be outside of the mounted wrapper. `get` throws until
 * the element is there, so `waitFor` tries again.
 */
const shown = (selector: string) => vi.waitFor(() => new DOMWrapper(document.body).get(selector))

it.each([
  [{}, 'POST /rest/v2/client/uploadUserPhoto', ['cropData', 'file']],
  [{ specialistId: 4 }, 'POST /rest/v2/client/uploadUserPhoto?specialistID=4', ['cropData', 'file']],
  [
    { specialistId: 4, signatureUpload: true },
    'POST /api/medical-service/signature?forUser=4',
    ['cropData', 'photoId', 'file'],
  ],
])('with %j, a double tap sends only one %s', async (props, request, fields) => {
  const asked = answerRequests({ '*': true })
  const dialog = await mountApp(UploadPhoto, { props: { image: fileOf(8), ...props } })
  const confirm = await shown('[aria-label="Save"]')
  // The second click comes before the first one's upload has ended.
  await Promise.all([confirm.trigger('click'), confirm.trigger('click')])

  await vi.waitFor(() => expect(dialog.emitted('close')).toEqual([['data:cropped']]))
  expect(asked).toMatchObject([{ request, body: { cropData: JSON.stringify(rectangle) } }])
  // The order of the form's fields counts here, too.
  expect(Object.keys(asked[0]!.body as object)).toEqual(fields)
})

it('accepts a picture of 5 MB, but no larger one', async () => {
  // 5 × 1024 × 1024 is 5242880, so this file is one byte too large.
  const refused = await mountApp(UploadPhoto, { props: { image: fileOf(5242881) } })
  expect(refused.emitted('close')).toEqual([[]])
  expect(vi.mocked(notify.error).mock.lastCall?.[0].text).toMatch(/ 5 MB$/)

  const taken = await mountApp(UploadPhoto, { props: { image: fileOf(5242880) } })
  await flushPromises()
  expect(taken.emitted('close')).toBeUndefined()
})
