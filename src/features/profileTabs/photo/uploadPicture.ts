import type Cropper from 'cropperjs'
import { post, uploadTimeout } from '@/core/requests/services'

export interface Upload {
  image: File
  /** The specialist to whom the picture belongs. If it is missing, the picture belongs to the signed-in user. */
  specialistId?: number | string
  /** Uploads the picture as a signature, not as the profile photo. */
  signatureUpload?: boolean
}

/** Uploads the whole file, and the position and size of the crop box. The back end crops the picture. */
export function uploadPicture({ image, specialistId, signatureUpload }: Upload, crop: Cropper.Data) {
  const form = new FormData()
  form.append('cropData', JSON.stringify(crop))
  if (signatureUpload) form.append('photoId', '')
  form.append('file', image)

  const id = specialistId || undefined
  const timeout = uploadTimeout(image)
  return signatureUpload
    ? post('MEDICAL_SERVICE', '/signature', form, { params: { forUser: id }, timeout })
    : post('PEMIX_V2', '/client/uploadUserPhoto', form, { params: { specialistID: id }, timeout })
}
