import type { ChatPartner } from '@/types/chatPartner'
import { defineModule, fieldGetters } from '../typedStore'

export function buildMessages() {
  /** Chosen on one screen, written to on the chat's. */
  const state = { selectedUserToMessage: { name: '', receiverRole: '' } as ChatPartner }

  return defineModule(
    {
      state,
      getters: fieldGetters(state),
      mutations: {
        // A new copy each time, so that the chat notices when the same person is chosen again.
        updateSelectedUserToMessage(state, partner: ChatPartner) {
          state.selectedUserToMessage = { ...partner, pemixURL: partner.pemixURL || '' }
        },
        addPemixUrlToSelectedUserToMessage(state, pemixURL: string) {
          state.selectedUserToMessage.pemixURL = pemixURL
        },
      },
    },
    {},
  )
}
