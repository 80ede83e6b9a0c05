/*
 * Builds a test that gives four separate results, for body, mind, people and home, instead of one
 * total. Each section has two howOften questions, and their countsFor names the result they belong
 * to. That string has to equal the icon of one of the dimensions at the end, or the answer has no
 * result to count for. In each pair one question is about something good and is reversed, so a
 * high total means trouble in all four results. The dimension helper gives them the same limits
 * and messages, which leaves only icon, name, advice and product to fill in.
 */
import { choice, howOften, upward, type Dimension, type Scale, type Words } from '../scale'

/**
 * Makes one result with three bands, listed by rising max: 0 to 2, 3 to 5 and 6 to 8. The limits
 * fit two questions of up to 4 points each, so a third question for one dimension would need
 * higher ones. The two upper bands share the advice, but only the last recommends the product. If
 * the question about pain gives 3 points and the one about strength, once reversed, gives 3 as
 * well, the total is 6: "This pulls you down", with the advice to move and the product
 * 'always-tired'. The name should describe the burden, not the area, because more points mean more
 * of it.
 */
const dimension = (icon: string, name: Words, advice: Words, product: string): Dimension => ({
  icon,
  name,
  bands: upward(
    {
      max: 2,
      message: ['This holds you up', 'Vă susține'],
      advice: ['<p>You can build on it.</p>', '<p>Vă puteți baza pe asta.</p>'],
    },
    { max: 5, message: ['This could be better', 'Poate fi mai bine'], advice },
    { max: 8, message: ['This pulls you down', 'Vă trage în jos'], advice, products: [product] },
  ),
})

/** A test with four results, each from two questions. */
export const life: Scale = {
  code: 'WHOQOL',
  slug: 'quality-of-life',
  name: ['Quality of life', 'Calitatea vieții'],
  about: ['Body, mind, people and home, side by side.', 'Corp, minte, oameni și casă, una lângă alta.'],
  description: [
    '<p>A good life rests on several legs. This test shows which of them wobbles.</p>',
    '<p>O viață bună stă pe mai multe picioare. Testul arată care dintre ele se clatină.</p>',
  ],
  minutes: 4,
  sections: [
    {
      name: ['Body', 'Corp'],
      description: ['what it lets you do', 'ce vă lasă să faceți'],
      questions: [
        choice(
          ['How often does pain decide about your day?', 'Cât de des hotărăște durerea cum vă este ziua?'],
          howOften,
          {
            countsFor: 'physicalHealth',
          },
        ),
        choice(
          [
            'How often do you have the strength for what you like?',
            'Cât de des aveți putere pentru ce vă place?',
          ],
          howOften,
          { countsFor: 'physicalHealth', isReversed: true },
        ),
      ],
    },
    {
      name: ['Mind', 'Minte'],
      description: ['what it is busy with', 'cu ce este ocupată'],
      questions: [
        choice(
          ['How often do you like the person in the mirror?', 'Cât de des vă place persoana din oglindă?'],
          howOften,
          { countsFor: 'psihoHealth', isReversed: true },
        ),
        choice(
          [
            'How often do old thoughts go round in circles?',
            'Cât de des se învârt în cerc aceleași gânduri?',
          ],
          howOften,
          {
            countsFor: 'psihoHealth',
          },
        ),
      ],
    },
    {
      name: ['People', 'Oameni'],
      description: ['who is there', 'cine vă este alături'],
      questions: [
        choice(
          ['How often could you call somebody at night?', 'Cât de des ați putea suna pe cineva noaptea?'],
          howOften,
          { countsFor: 'socialRelationships', isReversed: true },
        ),
        choice(
          ['How often do you feel alone in company?', 'Cât de des vă simțiți singurătatea printre oameni?'],
          howOften,
          {
            countsFor: 'socialRelationships',
          },
        ),
      ],
    },
    {
      name: ['Home', 'Casă'],
      description: ['what is around you', 'ce aveți în jur'],
      questions: [
        choice(
          ['How often are you glad to come home?', 'Cât de des vă bucurați să ajungeți acasă?'],
          howOften,
          { countsFor: 'socialContext', isReversed: true },
        ),
        choice(
          [
            'How often is it too loud, too small or too far?',
            'Cât de des este prea zgomotos, prea mic sau prea departe?',
          ],
          howOften,
          {
            countsFor: 'socialContext',
          },
        ),
      ],
    },
  ],
  dimensions: [
    dimension(
      'physicalHealth',
      ['Pain and weariness', 'Durere și oboseală'],
      [
        '<p>Ten minutes of movement a day are a beginning.</p>',
        '<p>Zece minute de mișcare pe zi sunt un început.</p>',
      ],
      'always-tired',
    ),
    dimension(
      'psihoHealth',
      ['Heavy thoughts', 'Gânduri apăsătoare'],
      [
        '<p>Talk to yourself as you would to a friend.</p>',
        '<p>Vorbiți cu dumneavoastră ca și cu un prieten.</p>',
      ],
      'someone-to-talk-to',
    ),
    dimension(
      'socialRelationships',
      ['Loneliness', 'Singurătate'],
      ['<p>Write to somebody you miss.</p>', '<p>Scrieți cuiva de care vă este dor.</p>'],
      'talking-as-a-couple-again',
    ),
    dimension(
      'socialContext',
      ['Unease at home', 'Disconfort acasă'],
      [
        '<p>Make one corner yours: a chair, a lamp, no telephone.</p>',
        '<p>Faceți-vă un colț doar al dumneavoastră: un scaun, o lampă, niciun telefon.</p>',
      ],
      'ten-quiet-minutes-a-day',
    ),
  ],
}
