/**
 * Holds the line art for medical and wellbeing specialties as SVG path strings, looked up by code.
 * Outlines that are long or used twice are constants above the table, and the family drawing is
 * assembled from three generated faces. A code without an entry gives undefined, so callers need a
 * fallback. Some drawings have no `lines`, because their filled shape says enough.
 */
interface Drawing {
  name: string
  /** SVG paths in a box of 60.5 × 60.5: `shape` is filled, and `lines` are drawn on top of it. */
  shape: string
  lines?: string
}

const head =
  'M29 5C16 5 7 14 7 26c0 7 3 12 7 16v13h22v-8h6c3 0 5-2 5-5v-7l5-2c2-1 2-2 1-4l-5-8C47 13 40 5 29 5z'
const bubble = 'M30 4C15 4 4 14 4 27c0 7 4 13 9 17l-2 12 12-7c2 .5 5 1 7 1 15 0 26-10 26-23S45 4 30 4z'
const heart = 'M30 54C10 40 4 32 4 21 4 6 23 3 30 16 37 3 56 6 56 21c0 11-6 19-26 33z'
/**
 * Draws a face around the centre (x, y): a circle of radius 13, two short strokes as eyes, and a
 * curve as the mouth. For (30, 16), the circle reaches from 17 to 43 across, the eyes stand at 25
 * and 35, and the mouth runs from 24 to 36 at a height of 20.
 */
const face = (x: number, y: number) => ({
  shape: `M${x} ${y}m-13 0a13 13 0 1 0 26 0 13 13 0 1 0-26 0`,
  lines: `M${x - 5} ${y - 3}v1M${x + 5} ${y - 3}v1M${x - 6} ${y + 4}q6 6 12 0`,
})
/**
 * The centres are at least 29 apart, more than the diameter of 26, so the circles don't overlap.
 * Each path begins with an absolute `M`, so the paths can be joined without a separator.
 */
const faces = [face(30, 16), face(16, 43), face(45, 43)]

/** The drawings by the specialty's code in lower case. */
export const specialtyDrawings: Partial<Record<string, Drawing>> = {
  medical: {
    name: 'Medicine',
    shape: 'M14 5h32q9 0 9 9v32q0 9-9 9H14q-9 0-9-9V14q0-9 9-9z',
    lines: 'M30 17v26M17 30h26',
  },
  wellbeing: {
    name: 'Wellbeing',
    shape: bubble,
    lines:
      'M30 14v26M30 18c-4-5-11-2-10 3-6 1-6 8-2 10-1 6 6 9 12 5M30 18c4-5 11-2 10 3 6 1 6 8 2 10 1 6-6 9-12 5',
  },
  internalmed: { name: 'Internal medicine', shape: heart, lines: 'M8 28h12l5-9 8 18 5-9h14' },
  psychiatry: { name: 'Psychiatry', shape: head, lines: 'M28 16v18M19 25h18' },
  psiho: {
    name: 'Psychology',
    shape: head,
    lines: 'M28 35c-9-6-11-10-9-14s7-4 9 0c2-4 7-4 9 0s0 8-9 14z',
  },
  coach: {
    name: 'Coaching',
    shape: 'M3 55 23 24l8 11 6-8 20 28zM22 3h4v3l15 5-15 6v7h-4z',
    lines: 'M17 39l6 4 5-4',
  },
  fam: {
    name: 'Family',
    shape: faces.map(({ shape }) => shape).join(''),
    lines: faces.map(({ lines }) => lines).join(''),
  },
  health: {
    name: 'Nutrition',
    shape:
      'M30 18c-12-8-24 0-24 14 0 12 8 24 16 24 4 0 5-2 8-2s4 2 8 2c8 0 16-12 16-24 0-14-12-22-24-14zM31 14c0-7 5-11 12-11 0 7-5 11-12 11z',
    lines: 'M14 33c0-5 2-8 6-9',
  },
  fin_well: {
    name: 'Financial wellbeing',
    shape:
      'M10 27C13 17 22 12 33 12c4 0 7 1 10 2l8-5-1 10c2 2 4 5 5 8h3v11h-5c-2 3-4 5-7 7v9h-9v-5H25v5h-9v-9c-4-3-6-8-7-12-4-1-6-4-6-9h4c0 2 1 3 3 3z',
    lines: 'M35 23c-3-3-10-2-10 2s10 3 10 7-7 5-10 2M30 19v20M45 25v1',
  },
  'meditation_&_yoga': {
    name: 'Meditation and yoga',
    shape:
      'M30 4m-8 8a8 8 0 1 0 16 0 8 8 0 1 0-16 0M30 23c-9 0-12 4-13 10l-3 10-9 4c-4 2-3 8 2 8h46c5 0 6-6 2-8l-9-4-3-10c-1-6-4-10-13-10z',
    lines: 'M18 47h24',
  },
  fit: { name: 'Fitness', shape: 'M3 24h6v-7h9v9h25v-9h9v7h6v13h-6v7h-9v-9H18v9H9v-7H3z' },
  f: {
    name: 'Female',
    shape:
      'M30 3a18 18 0 0 0-3 36v5h-8v6h8v7h6v-7h8v-6h-8v-5A18 18 0 0 0 30 3zm0 6a12 12 0 1 1 0 24 12 12 0 0 1 0-24z',
  },
  m: {
    name: 'Male',
    shape: 'M37 5v6h8L36 20a18 18 0 1 0 4 4l10-9v8h6V5zM25 23a12 12 0 1 1 0 24 12 12 0 0 1 0-24z',
  },
  o: { name: 'Other', shape: 'M30 5a25 25 0 1 0 .1 0zm0 7a18 18 0 1 1-.1 0zm0 11a7 7 0 1 0 .1 0z' },
}
