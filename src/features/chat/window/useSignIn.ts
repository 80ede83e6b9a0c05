import { reactive, ref } from 'vue'
import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { getSessionStorage } from '@/core/storage'

/** A visitor who writes signs in first; the message then goes, and the page starts anew as a user's. */
export function useSignIn(send: () => Promise<unknown> | undefined) {
  const isOpen = ref(false)

  function open() {
    isOpen.value = true
    tellEmbeddingPage('expand')
  }

  function close() {
    isOpen.value = false
    tellEmbeddingPage('contract')
  }

  async function onAuthenticated() {
    getSessionStorage().setItem('loginAction', JSON.stringify({ action: 'liveChat' }))
    if (await send()) window.location.reload()
  }

  return reactive({ isOpen, open, close, onAuthenticated })
}

/** Another site that shows the chat in a frame makes room for the dialog. */
function tellEmbeddingPage(word: 'expand' | 'contract'): void {
  const query = new URLSearchParams(window.location.search)
  if (!query.has('embedded')) return
  try {
    window.parent.postMessage(word, query.get('parent') || '*')
  } catch (error) {
    console.error(error)
    reportMessage('The embedding page could not be told', 'warning')
  }
}
