import type { ShortRole } from '@/core/navigation/roleOfArea'
import type { FrameSettings } from './useWindowFrame'

/** What a screen can set when it embeds the chat. */
export interface ChatSettings extends FrameSettings {
  userRole: ShortRole
  receiverRole?: string
  header?: boolean
  headerColor?: string
  headerTextColor?: string
  /** An arrow to the list of conversations. */
  showBack?: boolean
  /** A tap on the specialist opens the profile. With `embedded`, it opens in a new window. */
  viewProfile?: boolean
  embedded?: boolean
  /** Shows a menu with actions in the header. The phone app never shows it. */
  showToolbarMenu?: boolean
  closable?: boolean
  /** No photos beside the bubbles. */
  narrow?: boolean
  /** Changing this to true sends a message that asks for a meeting. */
  requestMeetingMessage?: boolean
  autoFocus?: boolean
}
