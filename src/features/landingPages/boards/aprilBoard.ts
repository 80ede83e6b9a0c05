/*
 * Holds the content of a board as plain data: four panels with a topic each, and three cards in
 * each panel. The links are built by the helpers while the module loads, so the settings they read
 * must be ready by then, and a later change to them doesn't reach these cards.
 */
import { article, shortVideo, video, type BoardPanel } from './board'

/**
 * `article` takes a path with its section, so "terapie/your-first-session" leads to
 * "/blog/terapie/your-first-session" on the website. The video helpers take a bare name: "detox"
 * ends up in "/watch?v=detox", and "sfaturi" in "/shorts/sfaturi". Names are inserted without
 * encoding, so they have to be valid in a URL as they are. In the first sport card, the picture
 * opens an article, while the button opens a short video.
 */
export const aprilPanels: BoardPanel[] = [
  {
    topic: 'psychotherapy',
    title: '#psihoterapie',
    texts: ['„La psiholog merg doar cei cu probleme grave.” Mit sau adevăr?'],
    cards: [
      {
        subject: 'Prima ședință, pas cu pas',
        figure: 'heart',
        label: 'Citește',
        href: article('terapie/your-first-session'),
      },
      {
        subject: 'Mituri despre terapie',
        figure: 'bubble-right',
        label: 'Vizionează',
        href: video('mituri-terapie'),
      },
      {
        subject: 'Terapeutul îmi dă sfaturi?',
        figure: 'headphones',
        label: 'Ascultă',
        href: shortVideo('sfaturi'),
      },
    ],
  },
  {
    topic: 'nutrition',
    title: '#nutriție',
    texts: ['Pâinea îngrașă, iar seara nu se mănâncă. Ce spun nutriționiștii?'],
    cards: [
      {
        subject: 'Carbohidrații, prieteni sau dușmani',
        figure: 'bowl',
        label: 'Ascultă',
        href: video('carbohidrati'),
      },
      {
        subject: 'Foame sau oboseală?',
        figure: 'apple',
        label: 'Citește',
        href: article('nutritie/hungry-or-tired'),
      },
      {
        subject: 'Adevărul despre detox',
        figure: 'leaf',
        label: 'Ascultă',
        href: video('detox'),
      },
    ],
  },
  {
    topic: 'sport',
    title: '#sport',
    texts: ['Fără durere nu există progres? Află ce ajută cu adevărat corpul.'],
    cards: [
      {
        subject: 'Mișcarea și starea de spirit',
        figure: 'sun',
        label: 'Vizionează',
        href: shortVideo('miscare'),
        pictureHref: article('terapie/ten-quiet-minutes'),
      },
      {
        subject: 'Cât sport e de ajuns?',
        figure: 'dumbbell',
        label: 'Vizionează',
        href: video('cat-sport'),
      },
      {
        subject: 'Din nou în mișcare',
        figure: 'clock',
        label: 'Citește',
        href: article('fizioterapie/moving-again-after-a-long-break'),
      },
    ],
  },
  {
    topic: 'money',
    title: '#educațieFinanciară',
    texts: ['Banii aduc fericirea? Dar un buget?'],
    cards: [
      {
        subject: 'Un buget cu loc de bucurii',
        figure: 'gift',
        label: 'Citește',
        href: article('financiar/a-budget-with-a-birthday-in-it'),
      },
      {
        subject: 'Economisești doar dacă ai mult?',
        figure: 'chart',
        label: 'Vizionează',
        href: video('economii'),
      },
      {
        subject: 'Ce datorie plătești prima',
        figure: 'document',
        label: 'Citește',
        href: article('financiar/which-debt-first'),
      },
    ],
  },
]
