import type { UnsentMessage } from '@/types/chatMessage'
import type { ChatPartner } from '@/types/chatPartner'
import { defineModule, fieldGetters } from '../typedStore'

const nobody = (): ChatPartner => ({ name: '', receiverRole: '' })

export function buildMessages() {
  const state = {
    /** Chosen on one screen, written to on the chat's. Their messages raise no notice. */
    selectedUserToMessage: nobody(),
    /** They outlive the window in which they were written. */
    unsent: [] as UnsentMessage[],
  }

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        /** What was refused never goes, so nobody waits for it. */
        hasUnsent: ({ unsent }) => unsent.some(({ refusal }) => !refusal),
      },
      mutations: {
        // A new copy each time, so that the chat notices when the same person is chosen again.
        updateSelectedUserToMessage(state, partner: ChatPartner) {
          state.selectedUserToMessage = { ...partner, pemixURL: partner.pemixURL || '' }
        },
        clearSelectedUserToMessage(state) {
          state.selectedUserToMessage = nobody()
        },
        keepUnsent(state, message: UnsentMessage) {
          state.unsent = [...state.unsent.filter(({ key }) => key !== message.key), message]
        },
        dropUnsent(state, key: string) {
          state.unsent = state.unsent.filter((message) => message.key !== key)
        },
        addPemixUrlToSelectedUserToMessage(state, pemixURL: string) {
          state.selectedUserToMessage.pemixURL = pemixURL
        },
      },
    },
    {},
  )
}
