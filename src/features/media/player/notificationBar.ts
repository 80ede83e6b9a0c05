/*
 * Connects the player with the phone's media notification in both directions. Player events enter
 * through `follow`, which creates the notification at the first "playing" and afterwards updates
 * it on "play" and "pause". Button presses come back as JSON messages and act on the player.
 * `isShown` links the two paths, and `close` resets it so that a later "playing" creates the
 * notification anew.
 */
import { appInfo } from '@/core/build'
import cover from '@/core/images/pemix-face.svg?no-inline'
import { logFailure } from '@/core/notices/tellFailure'
import type { HostedPlayer, PlayerEvent } from '@/plugins/hostedPlayer'
import { mediaNotification, type MediaNotificationControls } from '@/plugins/mediaNotification'

/** What each button of the phone's media notification does, by the message that the button sends. */
const buttons: Record<string, (player: HostedPlayer, value: number) => void> = {
  'music-controls-pause': (player) => player.pause(),
  'music-controls-play': (player) => player.play(),
  'music-controls-toggle-play-pause': (player) => (player.paused ? player.play() : player.pause()),
  'music-controls-seek-to': (player, seconds) => (player.currentTime = seconds),
}
const closingMessages = ['music-controls-stop', 'music-controls-destroy']

/** Shows the playing episode in the notifications of an Android phone, where the user can pause and stop it. */
export function createNotificationBar(title = '') {
  // Becomes true only when the plugin confirms the creation, so after a failure the next "playing"
  // tries again.
  let isShown = false

  function show(bar: MediaNotificationControls, player: HostedPlayer) {
    bar.create(
      {
        track: title,
        artist: 'Orvia',
        cover: cover.replace(/^\//, ''),
        isPlaying: true,
        hasPrev: false,
        hasNext: false,
        hasClose: true,
        duration: player.duration,
        elapsed: player.currentTime,
        playIcon: 'ic_stat_play_arrow',
        pauseIcon: 'ic_stat_pause',
        closeIcon: 'ic_stat_stop',
        notificationIcon: 'ic_stat_volume_up',
      },
      () => (isShown = true),
      logFailure,
    )
    bar.subscribe((text) => {
      // For example, `{"message":"music-controls-seek-to","value":120}` sets the position to 120
      // seconds. Messages without an entry in `buttons` are ignored.
      const { message, value } = JSON.parse(text)
      if (closingMessages.includes(message)) {
        // Closing comes first: `isShown` is then false, so the "pause" event that follows doesn't
        // update a notification that is gone.
        close()
        player.pause()
      } else buttons[message]?.(player, Number(value))
    })
    bar.listen()
  }

  function follow(event: PlayerEvent, player: HostedPlayer) {
    const bar = appInfo.platform === 'android' ? mediaNotification() : undefined
    if (event === 'playing' && !isShown && bar) show(bar, player)
    else if (isShown && (event === 'play' || event === 'pause')) {
      bar?.updatePlaying({ isPlaying: event === 'play', elapsed: player.currentTime })
    }
  }

  function close() {
    isShown = false
    mediaNotification()?.destroy()
  }

  return { follow, close }
}
