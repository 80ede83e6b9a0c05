import type Cropper from 'cropperjs'
import { post } from '@/core/requests/services'

export interface Upload {
  image: File
  /** Whose picture an administrator uploads; the signed-in user's without an id. */
  specialistId?: number | string
  /** In place of the profile photo. */
  signatureUpload?: boolean
}

/** Sends the whole file with the crop in its own pixels: the back end does the cropping. */
export function uploadPicture({ image, specialistId, signatureUpload }: Upload, crop: Cropper.Data) {
  const form = new FormData()
  form.append('cropData', JSON.stringify(crop))
  if (signatureUpload) form.append('photoId', '')
  form.append('file', image)

  const id = specialistId || undefined
  return signatureUpload
    ? post('MEDICAL_SERVICE', '/signature', form, { params: { forUser: id } })
    : post('PEMIX_V2', '/client/uploadUserPhoto', form, { params: { specialistID: id } })
}
