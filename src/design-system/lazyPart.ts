import { Platform } from 'quasar'
import { defineAsyncComponent, h, type AsyncComponentOptions, type Component } from 'vue'
import { reloadPage } from '@/core/navigation/navigation'
import LoadFailure from './sections/LoadFailure.vue'

/**
 * A component that loads separately, and without which its page is of no use. If its script is lost on the way, it is
 * requested again every three seconds. After a release the script can be gone for good, so this ends after ten attempts.
 * Firefox doesn't request a lost script again until the page is reloaded, so there the first attempt is the last.
 */
export const lazyPart = <Part extends Component>(
  loader: () => Promise<{ default: Part }>,
  options?: Pick<AsyncComponentOptions, 'loadingComponent' | 'delay'>,
): Part =>
  defineAsyncComponent<Part>({
    ...options,
    loader,
    errorComponent: () => h(LoadFailure, { onRetry: reloadPage }),
    onError(error, retry, fail, attempts) {
      if (Platform.is.firefox || attempts >= 10) return fail()
      console.error(error)
      setTimeout(retry, 3000)
    },
  })
