/**
 * Choices about habits and relationships, each with a code and its text in both languages directly
 * on the entry, the flat form that `translated` in the form lists takes. The same code can have
 * different texts: `NEVER` differs between smoking and drinking.
 */
export const smoking = [
  { code: 'NEVER', en: 'Non-smoker', ro: 'Nefumător' },
  { code: 'FORMER', en: 'Former smoker', ro: 'Fost fumător' },
  { code: 'OCCASIONAL', en: 'Occasionally', ro: 'Ocazional' },
  { code: 'DAILY', en: 'Every day', ro: 'Zilnic' },
]

export const drinking = [
  { code: 'NEVER', en: 'Never', ro: 'Niciodată' },
  { code: 'OCCASIONAL', en: 'Occasionally', ro: 'Ocazional' },
  { code: 'WEEKLY', en: 'Every week', ro: 'Săptămânal' },
  { code: 'DAILY', en: 'Every day', ro: 'Zilnic' },
]

export const relationships = [
  { code: 'SINGLE', en: 'Single', ro: 'Fără partener' },
  { code: 'PARTNER', en: 'In a relationship', ro: 'Într-o relație' },
  { code: 'MARRIED', en: 'Married', ro: 'Căsătorit(ă)' },
  { code: 'DIVORCED', en: 'Divorced', ro: 'Divorțat(ă)' },
  { code: 'WIDOWED', en: 'Widowed', ro: 'Văduv(ă)' },
]
