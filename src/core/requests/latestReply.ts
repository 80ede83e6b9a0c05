/**
 * A reply belongs to its question: ask before the request, and keep the reply only while the answer is still wanted.
 *   const isWanted = latest.ask('reviews'); const reviews = await …; if (isWanted()) commit(…)
 * A newer question for the same field drops the older reply, and so does `forget`, which goes with clearing the field.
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
