import { nativeToast } from '@/core/notices/nativeDialogs'
import type { HeartbeatResult } from '@/types/videoSession'
import { finishSession, networkText } from './ending'
import type { Session } from './session'
import { askYesOrNo, toast } from './tell'

const texts = {
  provider: {
    title: 'clientNeedsConfirmationToClose',
    question: 'confirmClientRequest',
    waiting: 'closeWaitForClientResponse',
    answerSent: 'responsSentToClient',
    declined: 'customerDeclinedToClose',
  },
  customer: {
    title: 'specialistNeedsConfirmationToClose',
    question: 'confirmSpecialistRequest',
    waiting: 'closeWaitForSpecialistResponse',
    answerSent: 'responsSentToSpecialist',
    declined: 'specialistDeclinedToClose',
  },
}

export const isAccepted = (result?: HeartbeatResult | null) => !!result && result.errorCode >= 0

const whenAccepted = (goOn: () => void) => (result?: HeartbeatResult) =>
  isAccepted(result) ? goOn() : nativeToast.error({ text: result?.errorMessage ?? networkText() })

/**
 * A session ends when both participants agree. Each request and each answer goes to the back end first. Once the back
 * end has accepted it, it is sent to the other participant.
 */
export function createCloseHandshake(session: Session) {
  const { idApp, state } = session
  const { title, question, waiting, answerSent, declined } = texts[session.party]
  const openQuestions = new Set<string>()

  /** Asks a question, unless the same question is already open. */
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

    /** Handlers for messages from the back end. */
    messages: {
      sendCloseRequest: whenAccepted(() => {
        session.signal('closeAppRequest', '')
        toast('info', waiting)
      }),
      answerCloseRequestYES: whenAccepted(() => {
        session.signal('closeAppAnswer', 'yes')
        finishSession(session, 'agreed')
      }),
      answerCloseRequestNO: whenAccepted(() => {
        toast('success', answerSent)
        session.signal('closeAppAnswer', 'no')
      }),
    },

    /** Handlers for signals from the other participant's page. */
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
