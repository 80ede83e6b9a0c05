import { choice, howOften, upward, urgentHelp, type Scale } from '../scale'

/** A sample test with every type of follow-up question. Some results recommend articles and products, some don't. */
export const mood: Scale = {
  code: 'PHQ9',
  slug: 'depression',
  name: ['Signs of low mood', 'Semne de tristețe'],
  about: [
    'Six questions about your last two weeks, and what could make the next two lighter.',
    'Șase întrebări despre ultimele două săptămâni și ce le-ar putea ușura pe următoarele două.',
  ],
  description: [
    '<p>Everybody has grey days. This test helps you notice when there are <strong>more of them than is good for you</strong>.</p><p>Answer as it comes to mind. There are no wrong answers, and you can change each one.</p>',
    '<p>Toată lumea are zile cenușii. Testul vă ajută să observați când sunt <strong>mai multe decât v-ar face bine</strong>.</p><p>Răspundeți cu ce vă vine în minte. Nu există răspunsuri greșite și le puteți schimba pe toate.</p>',
  ],
  minutes: 3,
  sections: [
    {
      questions: [
        choice(
          ['How have most of your days felt?', 'Cum au fost cele mai multe zile?'],
          [
            ['Bright', 'Senine'],
            ['A bit of everything', 'Câte puțin din toate'],
            ['Grey', 'Cenușii'],
            ['Dark', 'Întunecate'],
          ],
          {
            followUps: [
              {
                on: 3,
                ...choice(
                  ['Does somebody know how you feel?', 'Știe cineva cum vă simțiți?'],
                  [
                    ['Yes, and it helps', 'Da, și îmi face bine'],
                    ['Yes, but we hardly talk about it', 'Da, dar vorbim rar despre asta'],
                    ['Not yet', 'Încă nu'],
                  ],
                ),
              },
            ],
          },
        ),
        choice(
          ['How often did something make you smile?', 'Cât de des v-a făcut ceva să zâmbiți?'],
          howOften,
          { isReversed: true },
        ),
        choice(
          [
            'How often did the morning feel like a hill to climb?',
            'Cât de des vi s-a părut dimineața un urcuș?',
          ],
          howOften,
        ),
        choice(
          [
            'How often did you cancel something you had looked forward to?',
            'Cât de des ați renunțat la ceva ce așteptați cu drag?',
          ],
          howOften,
        ),
        choice(['How often were you hard on yourself?', 'Cât de des v-ați judecat aspru?'], howOften),
        choice(
          [
            'Has something happened that you carry with you?',
            'S-a întâmplat ceva ce purtați cu dumneavoastră?',
          ],
          [
            ['No', 'Nu'],
            ['Yes', 'Da'],
          ],
          {
            followUps: [
              {
                on: 1,
                type: 'INPUT',
                name: ['What was it? A word or two is enough.', 'Ce anume? Ajung unul sau două cuvinte.'],
              },
              {
                on: 1,
                type: 'CHECK',
                name: ['I would like to talk about it', 'Aș vrea să vorbesc despre asta'],
              },
            ],
          },
        ),
      ],
    },
  ],
  dimensions: [
    {
      icon: 'depression',
      name: ['Low mood', 'Tristețe'],
      bands: upward(
        {
          max: 4,
          message: ['Your mood carries you', 'Dispoziția vă poartă'],
          advice: [
            '<p>Whatever you are doing, it does you good. Keep a little time for it every day.</p>',
            '<p>Orice faceți, vă face bine. Păstrați-i puțin timp în fiecare zi.</p>',
          ],
        },
        {
          max: 8,
          message: ['A few clouds, and mostly sky', 'Câțiva nori și mult cer'],
          advice: [
            '<p>Pick <strong>one small thing</strong> that used to cheer you up, and do it this week.</p>',
            '<p>Alegeți <strong>un lucru mărunt</strong> care vă înveselea și faceți-l săptămâna aceasta.</p>',
          ],
          articles: ['ten-quiet-minutes'],
          products: ['the-winter-blues'],
        },
        {
          max: 13,
          message: ['The last weeks were heavy', 'Ultimele săptămâni au fost grele'],
          advice: [
            '<p>Tell somebody you trust how you are. Daylight, a walk and regular meals help more than they seem to.</p><p>If it stays like this for two more weeks, talk to a specialist.</p>',
            '<p>Spuneți cuiva de încredere cum vă este. Lumina zilei, o plimbare și mesele regulate ajută mai mult decât pare.</p><p>Dacă rămâne așa încă două săptămâni, vorbiți cu un specialist.</p>',
          ],
          articles: ['when-getting-up-is-the-hard-part', 'habits-that-survive-a-bad-day'],
          products: ['someone-to-talk-to', 'when-nothing-brings-joy'],
          specialists: ['ilinca-dobrescu'],
        },
        {
          max: 18,
          message: ['You are carrying a lot', 'Duceți mult'],
          advice: [
            '<p>This is more than a bad week, and you don’t have to carry it alone. A talk with a specialist is a good next step.</p>',
            '<p>Este mai mult decât o săptămână proastă și nu trebuie să duceți totul fără ajutor. O discuție cu un specialist este un pas bun.</p>',
          ],
          articles: ['your-first-session', 'before-you-start-a-medicine', 'when-getting-up-is-the-hard-part'],
          products: [
            'someone-to-talk-to',
            'when-nothing-brings-joy',
            'sleeping-through-the-night',
            'after-a-loss',
          ],
          specialists: ['andrei-munteanu', 'ilinca-dobrescu'],
        },
        {
          max: 22,
          message: ['Please talk to somebody today', 'Vă rugăm să vorbiți cu cineva astăzi'],
          advice: urgentHelp,
          articles: ['your-first-session'],
          products: ['someone-to-talk-to'],
          specialists: ['andrei-munteanu'],
        },
      ),
    },
  ],
}
