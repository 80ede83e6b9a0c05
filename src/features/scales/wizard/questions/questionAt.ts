import type { ScaleSection } from '@/types/scale'

/** Returns the question on a page, and its section. Pages are numbered from 1 across all sections. */
export function questionAt(sections: ScaleSection[], page: number) {
  const all = sections.flatMap((section) => section.questions.map((question) => ({ section, question })))
  return all[page - 1]
}
