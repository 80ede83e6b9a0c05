import { choice, howOften, upward, type Scale } from '../scale'

/** A sample test for trying out many types of answers, two drop-down lists in a row, and a slider that starts at 1. */
export const work: Scale = {
  code: 'BURNOUT',
  slug: 'burnout',
  name: ['Signs of burnout', 'Semne de epuizare'],
  about: [
    'How much of you does your work take, and how much does it leave?',
    'Cât vă consumă munca și cât vă mai rămâne?',
  ],
  description: [
    '<p>First a few facts about your days, then how they feel.</p>',
    '<p>Mai întâi câteva lucruri despre zilele dumneavoastră, apoi cum le simțiți.</p>',
  ],
  minutes: 4,
  sections: [
    {
      name: ['Your days', 'Zilele dumneavoastră'],
      description: ['a few facts', 'câteva date'],
      questions: [
        { type: 'YEARPICKER', name: ['In which year were you born?', 'În ce an v-ați născut?'] },
        {
          type: 'DATEPICKER',
          name: [
            'When did you last have a day to yourself?',
            'Când ați avut ultima zi doar pentru dumneavoastră?',
          ],
        },
        {
          type: 'DDL',
          name: ['How long do you work on most days?', 'Cât lucrați în cele mai multe zile?'],
          options: [
            ['Less than 6 hours', 'Mai puțin de 6 ore'],
            ['6 to 8 hours', 'Între 6 și 8 ore'],
            ['8 to 10 hours', 'Între 8 și 10 ore'],
            ['More than 10 hours', 'Peste 10 ore'],
          ],
        },
        {
          type: 'DDL',
          name: [
            'On how many evenings does work follow you home?',
            'În câte seri vine munca acasă cu dumneavoastră?',
          ],
          options: [
            ['None', 'Niciuna'],
            ['One or two a week', 'Una sau două pe săptămână'],
            ['Every other one', 'Una din două'],
            ['Nearly all', 'Aproape toate'],
          ],
        },
      ],
    },
    {
      name: ['How it feels', 'Cum vă simțiți'],
      description: ['in the last month', 'în ultima lună'],
      questions: [
        {
          type: 'SLIDER',
          min: 1,
          max: 10,
          name: [
            'How heavy is your work? 1 is light as a feather, 10 is more than you can lift.',
            'Cât de grea este munca? 1 este ușor ca un fulg, 10 este mai mult decât puteți ridica.',
          ],
        },
        choice(
          [
            'How often are you tired before the day begins?',
            'Cât de des simțiți oboseala înainte să înceapă ziua?',
          ],
          howOften,
        ),
        choice(
          ['How often do you stop caring how it turns out?', 'Cât de des nu vă mai pasă ce iese?'],
          howOften,
        ),
        choice(
          ['How often are you proud of what you did?', 'Cât de des vă mândriți cu ce ați făcut?'],
          howOften,
          {
            isReversed: true,
          },
        ),
      ],
    },
  ],
  dimensions: [
    {
      icon: 'burnout',
      name: ['Exhaustion', 'Epuizare'],
      bands: upward(
        {
          max: 9,
          message: ['You and your work get along', 'Vă înțelegeți bine cu munca'],
          advice: [
            '<p>Keep your evenings as they are. They are part of the reason.</p>',
            '<p>Păstrați-vă serile așa cum sunt. Sunt o parte din motiv.</p>',
          ],
        },
        {
          max: 18,
          message: ['Your battery runs low', 'Bateria se descarcă'],
          advice: [
            '<p>Choose an hour after which nobody reaches you, and tell them so.</p>',
            '<p>Alegeți o oră după care nu mai răspundeți nimănui și anunțați-i pe ceilalți.</p>',
          ],
          articles: ['sunday-evening-dread', 'say-no-without-a-reason'],
          products: ['calm-at-work'],
        },
        {
          max: 28,
          message: ['You are close to empty', 'Sunteți aproape de zero'],
          advice: [
            '<p>Rest alone will not be enough. Talk to your doctor or to a specialist about what has to change.</p>',
            '<p>Odihna singură nu va ajunge. Vorbiți cu medicul sau cu un specialist despre ce trebuie să se schimbe.</p>',
          ],
          articles: ['back-at-work-after-burnout', 'should-i-stay-or-go'],
          products: ['calm-at-work', 'the-next-step-in-your-career', 'someone-to-talk-to'],
        },
      ),
    },
  ],
}
