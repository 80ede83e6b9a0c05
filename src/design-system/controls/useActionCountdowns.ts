import { onBeforeUnmount, onMounted, reactive } from 'vue'

export interface CountedAction {
  name: string
  /** The number of seconds to count down before the action runs by itself. */
  autoTriggerTime?: number
}

/**
 * Counts down the actions that run by themselves. The first number shows after a second, and the action runs two
 * seconds after the last number, so that nobody is surprised.
 */
export function useActionCountdowns(actions: () => CountedAction[], choose: (name: string) => void) {
  const counts = reactive<Record<string, number | undefined>>({})
  const timers = new Map<string, ReturnType<typeof setInterval>>()

  function stop(name: string): void {
    clearInterval(timers.get(name))
    timers.delete(name)
    counts[name] = undefined
  }

  function start(name: string, seconds: number): void {
    let passed = 0
    const tick = () => {
      passed += 1
      counts[name] = passed <= seconds ? seconds - passed + 1 : undefined
      if (passed < seconds + 2) return
      stop(name)
      choose(name)
    }
    timers.set(name, setInterval(tick, 1000))
  }

  onMounted(() => {
    for (const { name, autoTriggerTime = 0 } of actions())
      if (autoTriggerTime > 0) start(name, autoTriggerTime)
  })
  onBeforeUnmount(() => [...timers.keys()].forEach(stop))

  return { counts, stop }
}
