import Cropper from 'cropperjs'
import 'cropperjs/dist/cropper.css'
import { onBeforeUnmount, ref } from 'vue'

/** The preview lives in memory, where the crop of a camera's photo would take tens of megabytes. */
const widestPreview = 640

export function useCropper(options: Pick<Cropper.Options, 'viewMode' | 'minCropBoxWidth' | 'aspectRatio'>) {
  let cropper: Cropper | undefined
  const isReady = ref(false)

  function start(picture: HTMLImageElement): void {
    cropper ??= new Cropper(picture, {
      ...options,
      // The browser has turned a phone's photo upright already.
      checkOrientation: false,
      dragMode: 'move',
      background: false,
      ready: () => (isReady.value = true),
    })
  }

  /** Nothing until the picture is in the cropper. */
  function crop() {
    if (!cropper || !isReady.value) return undefined
    const rectangle = cropper.getData(true)
    const width = Math.min(rectangle.width, widestPreview)
    const preview = cropper.getCroppedCanvas({ width, imageSmoothingQuality: 'high' }).toDataURL('image/png')
    return { rectangle, preview }
  }

  onBeforeUnmount(() => cropper?.destroy())

  return { isReady, start, crop }
}
