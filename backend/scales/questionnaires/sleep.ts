/*
 * Describes a test of five questions about the last two weeks' nights, as plain data. They share
 * the howOften answers and add up to one result, where more points mean worse sleep. Its three
 * bands go from reassurance, through a habit to try, to asking a specialist. The articles are the
 * same in both upper bands, and the highest adds a second product.
 */
import { choice, howOften, upward, type Scale } from '../scale'

/**
 * The bands cover 0 to 6, 7 to 13 and 14 to 20, where 20 is five questions of up to 4 points each.
 * Waking up refreshed is the one good sign among them, so it is reversed. Somebody who gives the
 * rarest answer everywhere gets 0 points four times and 4 for that question. The total of 4 still
 * means "You sleep well", so the first limit leaves room for one bad answer. A new question would
 * shift all three limits.
 */
export const sleep: Scale = {
  code: 'INSOMNIA',
  slug: 'insomnia',
  name: ['Trouble sleeping', 'Probleme cu somnul'],
  about: ['Five questions about your nights.', 'Cinci întrebări despre nopțile dumneavoastră.'],
  description: [
    '<p>Think of the last two weeks, the good nights too.</p>',
    '<p>Gândiți-vă la ultimele două săptămâni, și la nopțile bune.</p>',
  ],
  minutes: 2,
  sections: [
    {
      questions: [
        choice(['How often did you wait long for sleep?', 'Cât de des ați așteptat mult somnul?'], howOften),
        choice(
          ['How often did you look at the clock at night?', 'Cât de des v-ați uitat noaptea la ceas?'],
          howOften,
        ),
        choice(
          [
            'How often was the night over before you wanted it to be?',
            'Cât de des s-a terminat noaptea prea devreme?',
          ],
          howOften,
        ),
        choice(['How often did you wake up refreshed?', 'Cât de des v-ați trezit cu forțe noi?'], howOften, {
          isReversed: true,
        }),
        choice(
          ['How often did you dread going to bed?', 'Cât de des v-ați temut de ora de culcare?'],
          howOften,
        ),
      ],
    },
  ],
  dimensions: [
    {
      icon: 'insomnia',
      name: ['Restless nights', 'Nopți agitate'],
      bands: upward(
        {
          max: 6,
          message: ['You sleep well', 'Dormiți bine'],
          advice: [
            '<p>One bad night now and then is part of it.</p>',
            '<p>O noapte proastă din când în când este ceva firesc.</p>',
          ],
        },
        {
          max: 13,
          message: ['Your nights are restless', 'Nopțile sunt agitate'],
          advice: [
            '<p>Get up at the same time every day, also after a bad night. That is what helps most.</p>',
            '<p>Treziți-vă zilnic la aceeași oră, și după o noapte grea. Asta ajută cel mai mult.</p>',
          ],
          articles: ['awake-at-three', 'coffee-and-when-to-stop'],
          products: ['sleeping-through-the-night'],
        },
        {
          max: 20,
          message: ['You need more sleep than you get', 'Aveți nevoie de mai mult somn'],
          advice: [
            '<p>Sleep can be learnt again, and there are good ways without tablets. Ask a specialist about them.</p>',
            '<p>Somnul se poate învăța din nou, și fără pastile. Întrebați un specialist.</p>',
          ],
          articles: ['awake-at-three', 'coffee-and-when-to-stop'],
          products: ['sleeping-through-the-night', 'ten-quiet-minutes-a-day'],
        },
      ),
    },
  ],
}
