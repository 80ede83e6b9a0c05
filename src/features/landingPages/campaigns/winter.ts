/*
 * Holds the texts, pictures and links of a campaign as three lists: figures, cards and videos.
 * Links are built once, while the module loads. A video's `parameters` are a ready query string
 * that includes its question mark, and they can be missing.
 */
import { searchPage, websitePage } from '../kit/links'
import article1 from '../pictures/winter/session.scene.svg'
import article2 from '../pictures/winter/no.scene.svg'
import episode1 from '../pictures/winter/episode1.scene.svg'
import episode2 from '../pictures/winter/episode2.scene.svg'

/**
 * Each entry forms one sentence from the figure, `before`, the link and `after`. The parts have no
 * spaces at their ends, so the page that joins them has to add the space before the link, and none
 * before the full stop.
 */
export const figures = [
  {
    figure: '48.000',
    color: '#00cefa',
    before: 'de teste de autoevaluare completate.',
    link: { text: 'Fă și tu unul', href: websitePage('/teste/lista-teste') },
    after: '.',
  },
  {
    figure: '9.500',
    color: '#ffd300',
    before: 'de angajați ai companiilor partenere au participat la',
    link: { text: 'sesiunile live cu specialiști', href: websitePage('/education-hub/watch') },
    after: '.',
    note: 'Înregistrările sunt deschise doar conturilor cu beneficii de la companie.',
  },
  {
    figure: '310.000',
    color: '#ffbfdb',
    before: 'de oameni au citit',
    link: { text: 'articolele de pe blog', href: websitePage('/blog') },
    after: '.',
  },
  {
    figure: '72%',
    color: '#d0f4ff',
    before: 'dintre ședințele unu-la-unu au fost de',
    link: { text: 'psihoterapie', href: searchPage({ domain: 'PSIHO' }) },
    after: '.',
  },
] as {
  /**
   * A text, because it is written the Romanian way: "48.000" is forty-eight thousand, and as a
   * number it would become 48. It can also hold a percent sign.
   */
  figure: string
  color: string
  before: string
  link: { text: string; href: string }
  after: string
  note?: string
}[]

/**
 * The series and the number 1 are fixed in the path, so "i-am-fine" gives
 * "/education-hub/listen/out-loud/1/i-am-fine".
 */
const episode = (slug: string) => websitePage(`/education-hub/listen/out-loud/1/${slug}`)

export const cards = [
  {
    title: 'Prima ședință, fără surprize',
    picture: article1,
    label: 'Citește',
    href: websitePage('/blog/terapie/your-first-session'),
  },
  {
    title: 'Cum să spui nu fără explicații',
    picture: article2,
    label: 'Citește',
    href: websitePage('/blog/coaching/say-no-without-a-reason'),
  },
  { title: '„Sunt bine”', picture: episode1, label: 'Ascultă', href: episode('i-am-fine') },
  {
    title: 'Când somnul nu vine',
    picture: episode2,
    label: 'Ascultă',
    href: episode('when-sleep-wont-come'),
  },
]

/** The local stand-in for the video service shows a video's id instead of the video, so the ids are readable. */
export const videos = [
  { video: 'Dorul-de-cei-dragi', caption: 'Dorul de cei dragi' },
  {
    video: 'Mâncatul-emoțional',
    caption: 'Mâncatul emoțional',
    parameters: '?controls=0&playlist=Mâncatul-emoțional',
  },
  { video: 'Gestionarea-timpului', caption: 'Gestionarea timpului', parameters: '?controls=0' },
  { video: 'O-viață-echilibrată', caption: 'O viață echilibrată', parameters: '?controls=0' },
]
