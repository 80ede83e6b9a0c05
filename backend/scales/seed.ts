/**
 * Lists the scales with their code, slug, names in two languages, question count and duration. The
 * helper only gives names to the positional values. The last two are both numbers, so the type
 * checker can't notice if they are swapped: 9 and 4 mean nine questions and a duration of 4.
 */
const scale = (
  code: string,
  slug: string,
  en: string,
  ro: string,
  questionCount: number,
  duration: number,
) => ({
  code,
  slug,
  name: { en, ro },
  questionCount,
  duration,
})

export const scales = [
  scale('INSOMNIA', 'insomnia', 'How well do you sleep?', 'Cât de bine dormiți?', 7, 3),
  scale('PHQ9', 'depression', 'How is your mood?', 'Cum vă simțiți?', 9, 4),
  scale('DASS', 'stress', 'Stress and worry', 'Stres și îngrijorare', 21, 10),
  scale('HADS', 'anxiety', 'Anxiety and low mood', 'Anxietate și tristețe', 14, 6),
  scale('BURNOUT', 'burnout', 'Signs of burnout', 'Semne de epuizare', 10, 5),
  scale('WHOQOL', 'quality-of-life', 'Quality of life', 'Calitatea vieții', 26, 12),
  scale('CFPB', 'financial-wellbeing', 'Money and peace of mind', 'Banii și liniștea dvs.', 10, 4),
  scale('VELTORA', 'veltora', 'Your inner balance', 'Echilibrul interior', 12, 5),
  scale('ASRS', 'attention', 'Attention and focus', 'Atenție și concentrare', 18, 8),
]
