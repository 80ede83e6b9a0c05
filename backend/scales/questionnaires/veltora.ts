/*
 * Generates a whole questionnaire from one table. Each entry of `rows` passes through
 * `questionsOf`, which makes two questions, and `dimensionOf`, which makes one result; the entry's
 * icon goes into both and ties the answers to their score. Both functions run once, at load time,
 * and keep the table's order, so a new entry needs no other code. The texts that speak of eleven
 * parts are written by hand and do not follow the table.
 */
import {
  choice,
  howOften,
  upward,
  urgentHelp,
  type Dimension,
  type Question,
  type Scale,
  type Words,
} from '../scale'

/** A problem that the test asks about, such as stress, with two questions, advice, and a product and article for it. */
type Row = [
  icon: string,
  name: Words,
  first: Words,
  second: Words,
  advice: Words,
  product: string,
  article: string,
  heaviest?: Words,
]

/**
 * The table drives both the questions and the results, and its order is the order in which they
 * appear. Both statements of a row must describe a problem, because `questionsOf` never sets
 * `isReversed`: "Almost always" has to mean the worst answer. Advice is written here as bare text,
 * since `dimensionOf` adds the paragraph tags. The icon should be unique, as it is the only link
 * between a row's questions and its score. Keep at least one row: the cast on `dimensions` stops
 * the compiler from checking that the list is not empty.
 */
const rows: Row[] = [
  [
    'stress',
    ['Stress', 'Stres'],
    ['I ate lunch while doing something else', 'Am mâncat la prânz făcând altceva'],
    ['I left one task for another that was louder', 'Am lăsat un lucru pentru altul mai urgent'],
    [
      'Plan your breaks first, and the work around them.',
      'Planificați întâi pauzele, apoi munca din jurul lor.',
    ],
    'calm-at-work',
    'lunch-away-from-the-desk',
  ],
  [
    'anxiety',
    ['Worry', 'Îngrijorare'],
    ['I checked things more often than needed', 'Am verificat lucruri mai des decât era nevoie'],
    ['I was afraid of a message or a call', 'M-am temut de un mesaj sau de un telefon'],
    ['Give your worries a fixed quarter of an hour a day.', 'Dați grijilor un sfert de oră fix pe zi.'],
    'living-with-anxiety',
    'living-with-worry',
  ],
  [
    'depression',
    ['Low mood', 'Tristețe'],
    ['A free evening felt empty', 'O seară liberă mi s-a părut goală'],
    ['I thought that nothing would change', 'M-am gândit că nu se va schimba nimic'],
    [
      'Plan one thing for the weekend that is only for you.',
      'Plănuiți pentru weekend un lucru doar pentru dumneavoastră.',
    ],
    'when-nothing-brings-joy',
    'when-getting-up-is-the-hard-part',
    urgentHelp,
  ],
  [
    'burnout',
    ['Exhaustion', 'Epuizare'],
    ['On Monday I was waiting for Friday', 'De luni așteptam să fie vineri'],
    ['I had no patience left for people I like', 'Nu am mai avut răbdare cu oameni la care țin'],
    ['Take your days off before you need them.', 'Luați-vă zilele libere înainte să aveți nevoie de ele.'],
    'the-next-step-in-your-career',
    'back-at-work-after-burnout',
  ],
  [
    'insomnia',
    ['Restless nights', 'Nopți agitate'],
    ['Tomorrow kept me awake', 'Ziua de mâine nu m-a lăsat să dorm'],
    ['I needed coffee to feel awake', 'Fără cafea nu m-am putut trezi'],
    ['Leave the telephone in another room at night.', 'Lăsați telefonul noaptea în altă cameră.'],
    'sleeping-through-the-night',
    'awake-at-three',
  ],
  [
    'physicalHealth',
    ['Aches and stiffness', 'Dureri și înțepeneală'],
    ['I sat for hours without getting up', 'Am stat ore întregi fără să mă ridic'],
    ['My back, neck or head hurt', 'M-a durut spatele, ceafa sau capul'],
    ['Take every call standing.', 'Vorbiți la telefon în picioare.'],
    'a-back-that-hurts',
    'ten-minutes-for-a-back-that-sits',
  ],
  [
    'psihoHealth',
    ['Self-doubt', 'Neîncredere în sine'],
    ['I thought that others do it better', 'M-am gândit că alții se descurcă mai bine'],
    ['A mistake followed me for days', 'O greșeală m-a urmărit zile întregi'],
    [
      'Each evening, write down one thing that went well.',
      'Notați în fiecare seară un lucru care a mers bine.',
    ],
    'someone-to-talk-to',
    'habits-that-survive-a-bad-day',
  ],
  [
    'socialRelationships',
    ['Loneliness', 'Singurătate'],
    ['I put off seeing a friend', 'Am amânat o întâlnire cu un prieten'],
    ['I kept something to myself that I wanted to share', 'Am ținut pentru mine ceva ce voiam să spun'],
    [
      'Make the next date before you say goodbye.',
      'Stabiliți următoarea întâlnire înainte să vă despărțiți.',
    ],
    'someone-to-talk-to',
    'lonely-among-people',
  ],
  [
    'coupleScoring',
    ['Lack of closeness', 'Lipsă de apropiere'],
    ['We talked about chores only', 'Am vorbit doar despre treburi'],
    ['I wished that somebody would hold me', 'Mi-am dorit o îmbrățișare'],
    [
      'Ask “How was your day?”, and put everything else down.',
      'Întrebați „Cum a fost ziua ta?” și lăsați restul deoparte.',
    ],
    'talking-as-a-couple-again',
    'listen-so-that-it-counts',
  ],
  [
    'financialWellbeing',
    ['Money worries', 'Griji legate de bani'],
    ['I avoided looking at my account', 'Am evitat să mă uit în cont'],
    ['I did the sums again and again', 'Am refăcut calculele iar și iar'],
    [
      'Look at your account once a week, always on the same day.',
      'Uitați-vă în cont o dată pe săptămână, în aceeași zi.',
    ],
    'a-budget-that-holds',
    'open-the-envelope',
  ],
  [
    'wellbeing',
    ['Lack of meaning', 'Lipsă de sens'],
    ['I asked myself what all this is for', 'M-am întrebat la ce bun toate acestea'],
    ['The weeks all looked the same', 'Toate săptămânile au fost la fel'],
    ['Do something this month for the first time.', 'Faceți luna aceasta ceva pentru prima dată.'],
    'ten-quiet-minutes-a-day',
    'ten-quiet-minutes',
  ],
]

/**
 * Skips the name in the row's second place and uses the icon as `countsFor` for both statements.
 * The result is an array per row, which is why the caller uses `flatMap`: eleven rows become one
 * flat list of 22 questions, with the two of each row side by side.
 */
const questionsOf = ([countsFor, , first, second]: Row): Question[] =>
  [first, second].map((name) => choice(name, howOften, { countsFor }))

/**
 * Two answers of 0 to 4 give a score of at most 8, split by `upward` into 0–2, 3–5 and 6–8. For
 * example, "Sometimes" (2) and "Often" (3) make 5 and stay in the middle band; one step higher on
 * either question makes 6 and reaches the top. The middle band recommends the row's own article
 * and product, and the top band adds a general one of each. If a third question per row is ever
 * added, these limits must grow with it.
 */
const dimensionOf = ([icon, name, , , [en, ro], product, article, heaviest]: Row): Dimension => {
  // Bands hold HTML, so the row's bare text is wrapped here; tags written in a row would end up
  // inside this paragraph. `heaviest` is not wrapped and must bring its own tags, as `urgentHelp`
  // does with its two paragraphs.
  const advice: Words = [`<p>${en}</p>`, `<p>${ro}</p>`]
  return {
    icon,
    name,
    bands: upward(
      {
        max: 2,
        message: ['Nothing to worry about', 'Nimic îngrijorător'],
        advice: ['<p>Keep it that way.</p>', '<p>Țineți-o tot așa.</p>'],
      },
      {
        max: 5,
        message: ['Worth a second look', 'Merită atenție'],
        advice,
        articles: [article],
        products: [product],
      },
      {
        max: 8,
        message: ['Needs care now', 'Are nevoie de grijă acum'],
        advice: heaviest ?? advice,
        articles: [article, 'your-first-session'],
        products: [product, 'a-doctor-who-listens'],
      },
    ),
  }
}

/** The test to which companies invite their employees. It has eleven results, each from two questions. */
export const veltora: Scale = {
  code: 'VELTORA',
  slug: 'veltora',
  name: ['Your wellbeing, all around', 'Starea dumneavoastră de bine'],
  about: [
    'Eleven parts of your life, from sleep to friends.',
    'Unsprezece părți ale vieții, de la somn la prieteni.',
  ],
  description: [
    '<p>How often was it like this in the last month? Your employer sees none of your answers.</p>',
    '<p>Cât de des a fost așa în ultima lună? Angajatorul nu vede niciun răspuns.</p>',
  ],
  minutes: 8,
  sections: [
    {
      name: ['The last month', 'Ultima lună'],
      description: ['How often was it like this?', 'Cât de des a fost așa?'],
      questions: rows.flatMap(questionsOf),
    },
  ],
  dimensions: rows.map(dimensionOf) as Scale['dimensions'],
}
