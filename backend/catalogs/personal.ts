/**
 * Choices for personal details in forms, with both languages on each entry; the form routes pick
 * one text by the language of the request.
 */
export const genders = [
  { code: 'F', en: 'Female', ro: 'Feminin' },
  { code: 'M', en: 'Male', ro: 'Masculin' },
  { code: 'OTHER', en: 'Other', ro: 'Altul' },
  { code: 'UNTOLD', en: 'I prefer not to say', ro: 'Prefer să nu spun' },
]

export const studies = [
  { code: 'PRIMARY', en: 'Primary school', ro: 'Școală generală' },
  { code: 'SECONDARY', en: 'High school', ro: 'Liceu' },
  { code: 'BACHELOR', en: 'Bachelor’s degree', ro: 'Licență' },
  { code: 'MASTER', en: 'Master’s degree', ro: 'Master' },
  { code: 'DOCTORATE', en: 'Doctorate', ro: 'Doctorat' },
]
