/*
 * Describes a test of five questions about staying focused, as plain data without logic. The
 * questions share the howOften answers and count towards a single dimension, so none needs a
 * countsFor. The bands of that dimension turn the total into a message and advice, and the upper
 * one also recommends a product. Texts are pairs, English first, Romanian second.
 */
import { choice, howOften, upward, type Scale } from '../scale'

/**
 * The last max has to reach the highest possible total: 20 over five questions is 4 points each. A
 * total of 11 is still in the first band, 12 is in the second. Only the last question describes a
 * strength, hence isReversed; without it, being able to concentrate would count as distraction.
 */
export const attention: Scale = {
  code: 'ASRS',
  slug: 'attention',
  name: ['Trouble staying focused', 'Dificultăți de concentrare'],
  about: [
    'Where do your thoughts go when they should stay?',
    'Unde vă zboară gândurile când ar trebui să stea?',
  ],
  description: [
    '<p>Five questions about everyday life.</p>',
    '<p>Cinci întrebări despre viața de zi cu zi.</p>',
  ],
  minutes: 2,
  sections: [
    {
      questions: [
        choice(['I start things and leave them half done', 'Încep lucruri și le las la jumătate'], howOften),
        choice(
          ['I search for what I had in my hand a minute ago', 'Caut ce aveam în mână acum un minut'],
          howOften,
        ),
        choice(['I lose the thread while others talk', 'Pierd firul când vorbesc alții'], howOften),
        choice(
          ['I answer before the question is over', 'Răspund înainte să se termine întrebarea'],
          howOften,
        ),
        choice(['I can stay with one thing for an hour', 'Pot sta o oră la același lucru'], howOften, {
          isReversed: true,
        }),
      ],
    },
  ],
  dimensions: [
    {
      icon: 'openness',
      name: ['Distraction', 'Neatenție'],
      bands: upward(
        {
          max: 11,
          message: ['Your thoughts wander, and come back', 'Gândurile pleacă și se întorc'],
          advice: ['<p>That is how minds work.</p>', '<p>Așa funcționează mintea.</p>'],
        },
        {
          max: 20,
          message: [
            'It is hard for you to stay with one thing',
            'Vă este greu să rămâneți la un singur lucru',
          ],
          advice: [
            '<p>If it has been like this since childhood, a specialist can find out why, and what helps.</p>',
            '<p>Dacă este așa din copilărie, un specialist poate afla de ce și ce ajută.</p>',
          ],
          products: ['someone-to-talk-to'],
        },
      ),
    },
  ],
}
