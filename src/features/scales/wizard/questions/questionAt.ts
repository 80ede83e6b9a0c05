import type { ScaleSection } from '@/types/scale'

/** The questions of all sections are numbered one after the other, from 1. */
export function questionAt(sections: ScaleSection[], page: number) {
  const all = sections.flatMap((section) => section.questions.map((question) => ({ section, question })))
  return all[page - 1]
}
