/*
 * Defines a questionnaire whose single section feeds two results. The first three questions name
 * no dimension and so count for the first one, `anxiety`; the other three name `depression`. Each
 * result therefore ranges from 0 to 12, the span that `bands` covers. The limits of the bands are
 * written out in full here, without `upward`, so a change to one `max` does not move the next
 * `min`.
 */
import { choice, howOften, urgentHelp, type Band, type Scale, type Words } from '../scale'

/** The ranges of scores, each with its advice. Neighbouring ranges overlap: a score of 4 belongs to the first two. */
const bands = (advice: Words, product: string, heaviest = advice): Band[] => [
  {
    min: 0,
    max: 4,
    message: ['Calm water', 'Ape liniștite'],
    advice: ['<p>All is well here.</p>', '<p>Aici totul este bine.</p>'],
  },
  { min: 4, max: 8, message: ['Some waves', 'Câteva valuri'], advice },
  { min: 8, max: 12, message: ['High waves', 'Valuri mari'], advice: heaviest, products: [product] },
]

/**
 * Each half contains one positive statement marked `isReversed`, so that a high score still means
 * a problem: "Never" being able to lean back counts 4, and "Almost always" counts 0. The section
 * has no name or description, which the questions route passes on as missing values.
 * `asksForLogin` reaches the client as `requiresLoginBeforeResults`.
 */
export const worry: Scale = {
  code: 'HADS',
  slug: 'anxiety',
  name: ['Anxiety and low mood', 'Anxietate și tristețe'],
  about: [
    'They often come together. See which of the two is louder.',
    'Vin deseori împreună. Aflați care se aude mai tare.',
  ],
  description: [
    '<p>Six questions about the last week. Your results are kept in your account.</p>',
    '<p>Șase întrebări despre ultima săptămână. Rezultatele rămân în contul dumneavoastră.</p>',
  ],
  minutes: 3,
  asksForLogin: true,
  sections: [
    {
      questions: [
        choice(['I expected bad news', 'M-am așteptat la vești rele'], howOften),
        choice(['I could lean back and breathe out', 'M-am putut relaxa'], howOften, { isReversed: true }),
        choice(['I had to keep moving', 'Nu am avut stare'], howOften),
        choice(['I found something to laugh about', 'Am găsit motive să râd'], howOften, {
          countsFor: 'depression',
          isReversed: true,
        }),
        choice(['Things that I like left me cold', 'Lucrurile care îmi plac m-au lăsat rece'], howOften, {
          countsFor: 'depression',
        }),
        choice(['Everything took me twice as long', 'Toate mi-au luat de două ori mai mult'], howOften, {
          countsFor: 'depression',
        }),
      ],
    },
  ],
  dimensions: [
    {
      icon: 'anxiety',
      name: ['Anxiety', 'Anxietate'],
      bands: bands(
        [
          '<p>Breathe out for longer than you breathe in, ten times. It tells the body that the danger is over.</p>',
          '<p>Expirați mai lung decât inspirați, de zece ori. Așa află corpul că pericolul a trecut.</p>',
        ],
        'living-with-anxiety',
      ),
    },
    {
      icon: 'depression',
      name: ['Low mood', 'Tristețe'],
      bands: bands(
        [
          '<p>Do first and feel later: a short walk counts, even without any wish to go.</p>',
          '<p>Întâi faceți, apoi simțiți: și o plimbare scurtă contează, chiar fără chef.</p>',
        ],
        'when-nothing-brings-joy',
        urgentHelp,
      ),
    },
  ],
}
