import { nativeToast } from '@/core/notices/nativeDialogs'
import type { HeartbeatResult } from '@/types/videoSession'
import { finishSession, networkText } from './ending'
import type { Session } from './session'
import { askYesOrNo, toast } from './tell'

const texts = {
  provider: {
    title: 'clientNeedsConfirmationToClose',
    question: 'confirmClientRequest',
    answerSent: 'responsSentToClient',
    declined: 'customerDeclinedToClose',
  },
  customer: {
    title: 'specialistNeedsConfirmationToClose',
    question: 'confirmSpecialistRequest',
    answerSent: 'responsSentToSpecialist',
    declined: 'specialistDeclinedToClose',
  },
}

export const isAccepted = (result?: HeartbeatResult | null) => !!result && result.errorCode >= 0

const whenAccepted = (goOn: () => void) => (result?: HeartbeatResult) =>
  isAccepted(result) ? goOn() : nativeToast.error({ text: result?.errorMessage ?? networkText() })

/**
 * A session ends by agreement. Request and answer each go to the back end first, and to the partner once it has
 * accepted them.
 */
export function createCloseHandshake(session: Session) {
  const { idApp, state } = session
  const { title, question, answerSent, declined } = texts[session.party]
  const openQuestions = new Set<string>()

  /** A question that stands already isn't asked again, and has no second answer. */
  async function askOnce(titleKey: string, messageKey: string, onAnswer: (isYes: boolean) => unknown) {
    if (openQuestions.has(titleKey)) return
    openQuestions.add(titleKey)
    const isYes = await askYesOrNo(titleKey, messageKey)
    openQuestions.delete(titleKey)
    if (!state.isOver) onAnswer(isYes)
  }

  return {
    onCloseButton() {
      if (!state.partnerConnected) return toast('notice', 'partnerNotOnLine')
      void askOnce('closeMeeting', 'confirmCloseMeeting', (isSure) => {
        if (isSure) session.sendWebsocketMessage('sendCloseRequest', idApp)
      })
    },

    /** From the back end. */
    messages: {
      sendCloseRequest: whenAccepted(() => session.signal('closeAppRequest', '')),
      answerCloseRequestYES: whenAccepted(() => {
        session.signal('closeAppAnswer', 'yes')
        finishSession(session, 'agreed')
      }),
      answerCloseRequestNO: whenAccepted(() => {
        toast('success', answerSent)
        session.signal('closeAppAnswer', 'no')
      }),
    },

    /** From the partner. */
    signals: {
      closeAppRequest: () =>
        askOnce(title, question, (agrees) =>
          session.sendWebsocketMessage('answerCloseRequest', { id: idApp, data: agrees ? 'yes' : 'no' }),
        ),
      closeAppAnswer({ value }: { value?: unknown }) {
        if (value === 'yes') finishSession(session, 'agreed')
        else toast('notice', declined)
      },
    },
  }
}

export type CloseHandshake = ReturnType<typeof createCloseHandshake>
