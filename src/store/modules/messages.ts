import type { UnsentMessage } from '@/types/chatMessage'
import type { ChatPartner } from '@/types/chatPartner'
import { defineModule, fieldGetters } from '../typedStore'

const nobody = (): ChatPartner => ({ name: '', receiverRole: '' })

export function buildMessages() {
  const state = {
    /**
     * The person in the open chat. Other screens open a chat by setting this. New messages from this person show no
     * notice.
     */
    selectedUserToMessage: nobody(),
    /** Messages that the back end hasn't accepted yet. They stay here when the chat is closed, and are still sent. */
    unsent: [] as UnsentMessage[],
  }

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        /** Whether a log-out would lose a message. Messages that the back end has refused don't count. */
        hasUnsent: ({ unsent }) => unsent.some(({ refusal }) => !refusal),
        /**
         * Whether closing the phone app would stop or lose a message. A message that couldn't be sent stays on the
         * phone, but not its file.
         */
        needsOpenApp: ({ unsent }) =>
          unsent.some(({ isGivenUp, refusal, file }) => !isGivenUp || (file && !refusal)),
      },
      mutations: {
        // This stores a new copy each time, so that the chat notices when the same person is chosen again.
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
