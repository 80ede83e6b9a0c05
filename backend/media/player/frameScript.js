// Runs in the player's frame: obeys the page around it, and tells it what the video does.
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
    /** Whoever binds the player late has missed these. */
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
