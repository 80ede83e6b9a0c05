import { getCurrentScope } from 'vue'

/**
 * Ignores outdated replies. Call `ask` before a request, and use the reply only if the returned function still gives
 * true:
 *   const isWanted = latest.ask('reviews'); const reviews = await …; if (isWanted()) commit(…)
 * The function gives false after another `ask('reviews')`, after `forget('reviews')`, and after `forget()`, which drops
 * all replies. If a component has created this in its `setup`, the function also gives false once the component is
 * unmounted.
 */
export function createLatest() {
  const scope = getCurrentScope()
  const questions = new Map<string, symbol>()

  return {
    ask(field = ''): () => boolean {
      const question = Symbol(field)
      questions.set(field, question)
      return () => questions.get(field) === question && scope?.active !== false
    },
    forget(field?: string): void {
      if (field === undefined) questions.clear()
      else questions.delete(field)
    },
  }
}
