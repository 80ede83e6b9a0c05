/*
 * Holds the content of another board in the same shape, with the topic "career" where the April
 * board has "money". The panels vary in size: the sport panel has two texts and two cards, the
 * others one text and three cards. Code that shows a board therefore can't count on a fixed number
 * of either.
 */
import { journalPage, websitePage } from '../kit/links'
import { article, shortVideo, type BoardPanel } from './board'

/**
 * Most links come from `article` or `shortVideo`, but two cards need something else. The back
 * exercises aren't in the blog, and `article` would put "/blog/" before their path, so
 * `websitePage` gets the full path. `journalPage` is a finished URL and is used without a call.
 * The type `BoardPanel[]` lets the compiler reject a topic or a label that isn't in its list.
 */
export const marchPanels: BoardPanel[] = [
  {
    topic: 'sport',
    title: '#sport',
    texts: ['Primăvara cheamă afară.', 'Începe cu puțin: corpul tău ține minte fiecare pas.'],
    cards: [
      {
        subject: 'Cinci minute pentru spate',
        figure: 'dumbbell',
        label: 'Exersează',
        href: websitePage('/self-help/fitness-self-help/five-minutes-for-your-back'),
      },
      {
        subject: 'Gâtul și telefonul',
        figure: 'stethoscope',
        label: 'Citește',
        href: article('fizioterapie/your-neck-and-the-phone'),
      },
    ],
  },
  {
    topic: 'nutrition',
    title: '#nutriție',
    texts: ['Mâncarea bună nu cere un regim, ci puțină atenție.'],
    cards: [
      {
        subject: 'O săptămână obișnuită',
        figure: 'bowl',
        label: 'Citește',
        href: article('nutritie/eating-well-in-an-ordinary-week'),
      },
      {
        subject: 'Cafeaua și ora potrivită',
        figure: 'mug',
        label: 'Citește',
        href: article('nutritie/coffee-and-when-to-stop'),
      },
      {
        subject: 'O salată de primăvară',
        figure: 'leaf',
        label: 'Vizionează',
        href: shortVideo('salata-de-primavara'),
      },
    ],
  },
  {
    topic: 'career',
    title: '#stresulLaServiciu',
    texts: ['Munca face parte din viață. Nu trebuie să o ocupe toată.'],
    cards: [
      {
        subject: 'La trei dimineața, fără somn',
        figure: 'mug',
        label: 'Citește',
        href: article('terapie/awake-at-three'),
      },
      {
        subject: 'O pauză adevărată',
        figure: 'clock',
        label: 'Vizionează',
        href: shortVideo('pauza'),
      },
      {
        subject: 'Cum spui nu',
        figure: 'bubble-right',
        label: 'Citește',
        href: article('coaching/say-no-without-a-reason'),
      },
    ],
  },
  {
    topic: 'psychotherapy',
    title: '#psihoterapie',
    texts: ['Ai grijă de gândurile tale ca de o grădină.'],
    cards: [
      {
        subject: 'Trei respirații',
        figure: 'sun',
        label: 'Vizionează',
        href: shortVideo('trei-respiratii'),
      },
      { subject: 'O pagină în jurnal', figure: 'book', label: 'Scrie', href: journalPage },
      {
        subject: 'Zece minute de liniște',
        figure: 'leaf',
        label: 'Citește',
        href: article('terapie/ten-quiet-minutes'),
      },
    ],
  },
]
