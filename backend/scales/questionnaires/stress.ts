/*
 * Defines a questionnaire as plain data, built once when the module loads. A question's
 * `countsFor` matches the `icon` of the dimension that its answer adds to. The Pressure questions
 * leave it out, so they go to whichever dimension stands first, and reordering `dimensions` would
 * move their scores. Each dimension gets three answers worth 0 to 4, at most 12, which is where
 * the last band ends; adding or removing a question calls for new limits. The sample runs in
 * `runs.ts` find this test by its `code` and pair nine stored options with its questions by
 * position.
 */
import { choice, howOften, upward, urgentHelp, type Scale, type Words } from '../scale'

/**
 * Makes the four bands that all three dimensions share. `upward` derives each `min` from the band
 * before, so the `max` values must rise: 3, 6, 9 and 12 become 0–3, 4–6, 7–9 and 10–12. The
 * caller's advice and articles start at the second band. Products come in steps: none up to 6, the
 * first slug from 7, the full list from 10, so the order of `products` decides which one is
 * offered earlier. Without `heaviest`, the top band repeats `advice`; Sadness passes `urgentHelp`,
 * so a score of 10 there shows that text instead.
 */
const bands = (advice: Words, products: string[], articles: string[], heaviest = advice) =>
  upward(
    {
      max: 3,
      message: ['Light', 'Ușor'],
      advice: ['<p>This hardly weighs on you.</p>', '<p>Aproape că nu vă apasă.</p>'],
    },
    { max: 6, message: ['Noticeable', 'Se simte'], advice, articles },
    { max: 9, message: ['Heavy', 'Greu'], advice, articles, products: products.slice(0, 1) },
    { max: 12, message: ['Very heavy', 'Foarte greu'], advice: heaviest, articles, products },
  )

/** A test with three results, whose questions are in three sections. */
export const stress: Scale = {
  code: 'DASS',
  slug: 'stress',
  name: ['Stress and worry', 'Stres și îngrijorare'],
  about: [
    'Is it pressure, worry or sadness? They feel alike, and want different things from you.',
    'Este presiune, îngrijorare sau tristețe? Se simt la fel, dar vă cer lucruri diferite.',
  ],
  description: [
    '<p>Nine questions about the last week, in three short parts. You get a result for each.</p>',
    '<p>Nouă întrebări despre ultima săptămână, în trei părți scurte. Primiți câte un rezultat pentru fiecare.</p>',
  ],
  minutes: 4,
  sections: [
    {
      name: ['Pressure', 'Presiune'],
      description: ['what the days asked of you', 'ce v-au cerut zilele'],
      questions: [
        choice(['My days had no gaps', 'Zilele mele nu au avut pauze'], howOften),
        choice(['Small things made me snap', 'Lucruri mărunte m-au făcut să răbufnesc'], howOften),
        choice(['Even when I rested, I felt hurried', 'Și când mă odihneam, mă simțeam pe fugă'], howOften),
      ],
    },
    {
      name: ['Worry', 'Îngrijorare'],
      description: ['what you were afraid of', 'de ce v-ați temut'],
      questions: [
        choice(
          ['My thoughts ran ahead to what could go wrong', 'Mă gândeam dinainte la ce poate merge rău'],
          howOften,
          {
            countsFor: 'anxiety',
          },
        ),
        choice(['My heart raced for no reason', 'Îmi bătea inima repede fără motiv'], howOften, {
          countsFor: 'anxiety',
        }),
        choice(['I stayed away from something that frightened me', 'Am ocolit ceva ce mă speria'], howOften, {
          countsFor: 'anxiety',
        }),
      ],
    },
    {
      name: ['Sadness', 'Tristețe'],
      description: ['what you missed', 'ce v-a lipsit'],
      questions: [
        choice(['I did things without being there', 'Făceam lucruri fără să fiu de fapt acolo'], howOften, {
          countsFor: 'depression',
        }),
        choice(['I looked forward to something', 'Am așteptat ceva cu bucurie'], howOften, {
          countsFor: 'depression',
          isReversed: true,
        }),
        choice(['I felt far away from other people', 'M-am simțit departe de ceilalți'], howOften, {
          countsFor: 'depression',
        }),
      ],
    },
  ],
  dimensions: [
    {
      icon: 'stress',
      name: ['Pressure', 'Presiune'],
      bands: bands(
        [
          '<p>Take one thing off tomorrow’s list now. It will wait.</p>',
          '<p>Tăiați acum un lucru de pe lista de mâine. Poate aștepta.</p>',
        ],
        ['calm-at-work', 'ten-quiet-minutes-a-day'],
        ['say-no-without-a-reason'],
      ),
    },
    {
      icon: 'anxiety',
      name: ['Worry', 'Îngrijorare'],
      bands: bands(
        [
          '<p>Write the worry down with the one step that you can take. The rest is not for tonight.</p>',
          '<p>Scrieți îngrijorarea și singurul pas pe care îl puteți face. Restul nu este pentru seara asta.</p>',
        ],
        ['living-with-anxiety', 'someone-to-talk-to'],
        ['a-panic-attack-has-an-end', 'living-with-worry'],
      ),
    },
    {
      icon: 'depression',
      name: ['Sadness', 'Tristețe'],
      bands: bands(
        [
          '<p>Ask somebody for half an hour together this week. You need no reason.</p>',
          '<p>Rugați pe cineva să petreceți o jumătate de oră împreună. Nu vă trebuie motiv.</p>',
        ],
        ['when-nothing-brings-joy', 'someone-to-talk-to'],
        ['lonely-among-people'],
        urgentHelp,
      ),
    },
  ],
}
