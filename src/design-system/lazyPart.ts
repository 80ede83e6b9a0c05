import { defineAsyncComponent, type AsyncComponentOptions, type Component } from 'vue'

/**
 * A component that loads separately, and without which its page is of no use. If its script is lost on the way, it is
 * requested again every three seconds. After a release the script can be gone for good, so this ends after ten attempts.
 */
export const lazyPart = <Part extends Component>(
  loader: () => Promise<{ default: Part }>,
  options?: Pick<AsyncComponentOptions, 'loadingComponent' | 'delay'>,
): Part =>
  defineAsyncComponent<Part>({
    ...options,
    loader,
    onError(error, retry, fail, attempts) {
      if (attempts >= 10) return fail()
      console.error(error)
      setTimeout(retry, 3000)
    },
  })
