// This script runs in the player's iframe. It obeys commands from the page around it, and reports the video's events.
{
  const video = document.querySelector('video')
  let jumps = 0

  function tell(event) {
    const { currentTime: position, duration, paused } = video
    parent.postMessage({ event, position, duration, paused, jumps }, location.origin)
  }

  const commands = {
    play: () => video.play().catch(() => {}),
    pause: () => video.pause(),
    jump(seconds) {
      jumps += 1
      video.currentTime = seconds
    },
    /** Repeats the events that came before the page around the iframe was listening. */
    report() {
      if (video.error) tell('error')
      if (video.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) tell('loadeddata')
      if (!video.paused) ['play', 'playing'].forEach(tell)
    },
  }
  window.addEventListener('message', ({ source, origin, data }) => {
    if (source === parent && origin === location.origin) commands[data.command]?.(data.value)
  })

  const events =
    'ended timeupdate pause play playing seeking seeked loadstart loadeddata fullscreenchange waiting error'
  for (const name of events.split(' ')) video.addEventListener(name, () => tell(name))
}
