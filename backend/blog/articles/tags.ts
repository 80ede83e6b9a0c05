import type { LocaleText } from '../../server/localeText'

/** Topics of articles, which can occur in any category. The key is the tag's slug. */
export const tags = {
  anxiety: { en: 'Anxiety', ro: 'Anxietate' },
  mood: { en: 'Low mood', ro: 'Tristețe' },
  sleep: { en: 'Sleep', ro: 'Somn' },
  stress: { en: 'Stress', ro: 'Stres' },
  relationships: { en: 'Relationships', ro: 'Relații' },
  family: { en: 'Family', ro: 'Familie' },
  work: { en: 'Work', ro: 'Muncă' },
  habits: { en: 'Habits', ro: 'Obiceiuri' },
  food: { en: 'Food', ro: 'Alimentație' },
  movement: { en: 'Movement', ro: 'Mișcare' },
  money: { en: 'Money', ro: 'Bani' },
  'first-steps': { en: 'First steps', ro: 'Primii pași' },
} satisfies Record<string, LocaleText>
