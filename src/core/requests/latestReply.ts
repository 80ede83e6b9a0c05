/**
 * Ignores outdated replies. Call `ask` before a request, and use the reply only if the returned function still gives
 * true:
 *   const isWanted = latest.ask('reviews'); const reviews = await …; if (isWanted()) commit(…)
 * A reply is outdated after another `ask` for the same field, or after `forget`, which you call when you clear the
 * field.
 */
export function createLatest() {
  const questions = new Map<string, symbol>()

  return {
    ask(field = ''): () => boolean {
      const question = Symbol(field)
      questions.set(field, question)
      return () => questions.get(field) === question
    },
    forget(field = ''): void {
      questions.delete(field)
    },
  }
}
