/*
 * Describes a test of four questions about worrying over money, as plain data. They share the
 * howOften answers and add up to one result with two bands. The lower band only suggests taking
 * the test again, while the upper one adds articles and products. Those are references and not
 * texts, so unlike the messages they have no Romanian twin.
 */
import { choice, howOften, upward, type Scale } from '../scale'

/**
 * The limits belong to the number of questions: four with up to 4 points each make 16, the last
 * max. A total of 5 still counts as peace, 6 as worry. The third question is about money that is
 * left over, which is a good sign, so it is reversed; the other three describe trouble.
 */
export const money: Scale = {
  code: 'CFPB',
  slug: 'financial-wellbeing',
  name: ['Money worries', 'Griji legate de bani'],
  about: ['Not how much you have, but how it lets you sleep.', 'Nu cât aveți, ci câtă liniște vă lasă.'],
  description: [
    '<p>Four questions. None of them asks for a sum.</p>',
    '<p>Patru întrebări. Niciuna nu cere o sumă.</p>',
  ],
  minutes: 2,
  sections: [
    {
      questions: [
        choice(
          [
            'How often do you put a letter aside because it may be a bill?',
            'Cât de des lăsați deoparte un plic de teamă că este o factură?',
          ],
          howOften,
        ),
        choice(
          ['How often does a repair upset the whole month?', 'Cât de des vă strică o reparație toată luna?'],
          howOften,
        ),
        choice(
          ['How often is something left for later?', 'Cât de des rămâne ceva pentru mai târziu?'],
          howOften,
          { isReversed: true },
        ),
        choice(['How often do you argue about money?', 'Cât de des vă certați din cauza banilor?'], howOften),
      ],
    },
  ],
  dimensions: [
    {
      icon: 'financialWellbeing',
      name: ['Money worries', 'Griji legate de bani'],
      bands: upward(
        {
          max: 5,
          message: ['Money leaves you in peace', 'Banii vă lasă în pace'],
          advice: ['<p>Look again in half a year.</p>', '<p>Mai faceți testul peste jumătate de an.</p>'],
        },
        {
          max: 16,
          message: ['Money is often on your mind', 'Vă gândiți des la bani'],
          advice: [
            '<p>Write down one month, without judging it. Most plans begin there.</p>',
            '<p>Notați cheltuielile unei luni, fără să le judecați. Aici încep cele mai multe planuri.</p>',
          ],
          articles: ['open-the-envelope', 'which-debt-first'],
          products: ['a-budget-that-holds', 'getting-out-of-debt'],
        },
      ),
    },
  ],
}
