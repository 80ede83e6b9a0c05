import { reactive, ref } from 'vue'
import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { getSessionStorage } from '@/core/storage'

/**
 * Lets visitors sign in when they send a message. Then the message is sent, and the page reloads for the signed-in
 * user.
 */
export function useSignIn(send: (file?: File) => Promise<unknown> | undefined) {
  const isOpen = ref(false)
  let chosenFile: File | undefined

  function open(file?: File) {
    chosenFile = file
    isOpen.value = true
    tellEmbeddingPage('expand')
  }

  function close() {
    isOpen.value = false
    tellEmbeddingPage('contract')
  }

  async function onAuthenticated() {
    if (!(await send(chosenFile))) return
    // After the reload, `ProfileChat` opens the chat again because of this entry.
    getSessionStorage().setItem('loginAction', JSON.stringify({ action: 'liveChat' }))
    window.location.reload()
  }

  return reactive({ isOpen, open, close, onAuthenticated })
}

/**
 * If another site shows the chat in a frame, asks that site to enlarge the frame for the login dialog, or to reduce it.
 */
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
