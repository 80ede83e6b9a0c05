import { onBeforeUnmount, onMounted, reactive } from 'vue'

export interface CountedAction {
  name: string
  /** The number of seconds to count down before the action runs by itself. */
  autoTriggerTime?: number
}

/** Shows a countdown for each action with an `autoTriggerTime`, and then runs the action. */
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
      // Example for 3 seconds: the button shows "(3)", "(2)", "(1)", then no number, and then the action runs.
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
