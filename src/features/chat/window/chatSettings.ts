import type { ShortRole } from '@/core/navigation/roleOfArea'
import type { FrameSettings } from './useWindowFrame'

/** The props with which a screen embeds the chat. */
export interface ChatSettings extends FrameSettings {
  userRole: ShortRole
  receiverRole?: string
  header?: boolean
  headerColor?: string
  headerTextColor?: string
  /** Shows an arrow that leads to the list of conversations. */
  showBack?: boolean
  /** A tap on the specialist's name opens their profile: with `embedded`, in a new window. */
  viewProfile?: boolean
  embedded?: boolean
  /** Shows the menu with further actions. The phone app never has it. */
  showToolbarMenu?: boolean
  closable?: boolean
  /** Hides the photos beside the messages. */
  narrow?: boolean
  /** Changing this to true sends a message that asks for a meeting. */
  requestMeetingMessage?: boolean
  autoFocus?: boolean
}
