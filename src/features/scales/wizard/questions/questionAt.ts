import type { ScaleSection } from '@/types/scale'

/** Returns the question of a page, with its section. Pages are numbered from 1, and each has one question. */
export function questionAt(sections: ScaleSection[], page: number) {
  const all = sections.flatMap((section) => section.questions.map((question) => ({ section, question })))
  return all[page - 1]
}
