import Cropper from 'cropperjs'
import 'cropperjs/dist/cropper.css'
import { onBeforeUnmount, ref } from 'vue'

/** In pixels. The preview is kept in memory, where a full-size photo would take tens of megabytes. */
const widestPreview = 640
/**
 * The largest width and height in pixels. Before iOS 18, a canvas with more than 4096 × 4096 pixels stays blank on
 * iPhones.
 */
const largestCanvas = 4096

export function useCropper(options: Pick<Cropper.Options, 'viewMode' | 'minCropBoxWidth' | 'aspectRatio'>) {
  let cropper: Cropper | undefined
  const isReady = ref(false)

  function start(picture: HTMLImageElement): void {
    cropper ??= new Cropper(picture, {
      ...options,
      // Browsers already rotate photos upright.
      checkOrientation: false,
      dragMode: 'move',
      background: false,
      ready: () => (isReady.value = true),
    })
  }

  /** Returns the crop area and a preview of it, or undefined until the picture has loaded. */
  function crop() {
    if (!cropper || !isReady.value) return undefined
    const rectangle = cropper.getData(true)
    const width = Math.min(rectangle.width, widestPreview)
    const canvas = cropper.getCroppedCanvas({
      width,
      // The cropper first draws the whole photo on a canvas of its own.
      maxWidth: largestCanvas,
      maxHeight: largestCanvas,
      imageSmoothingQuality: 'high',
    })
    return { rectangle, preview: canvas.toDataURL('image/png') }
  }

  onBeforeUnmount(() => cropper?.destroy())

  return { isReady, start, crop }
}
