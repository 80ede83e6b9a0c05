/*
 * Lists the formats of therapy and some articles, each with a title, a link and a picture. Two
 * helpers turn the last part of a path into a full link through `websitePage`, so these links lead
 * to the Romanian website.
 */
import { websitePage } from '../kit/links'
import firstSession from '../pictures/articles/firstSession.scene.svg'
import morning from '../pictures/articles/morning.scene.svg'
import panic from '../pictures/articles/panic.scene.svg'
import worry from '../pictures/articles/worry.scene.svg'
import couple from '../pictures/formats/couple.scene.svg'
import family from '../pictures/formats/family.scene.svg'
import fast from '../pictures/formats/fast.scene.svg'
import individual from '../pictures/formats/individual.scene.svg'

const therapy = (page: string) => websitePage(`/servicii/psihoterapie/${page}`)

/**
 * These path endings repeat those in `landingPaths`, so a path must change in both places, or the
 * link misses its page.
 */
export const formats = [
  { title: 'Psihoterapia individuală', href: therapy('psihoterapie-individuala'), icon: individual },
  { title: 'Terapia de cuplu', href: therapy('terapie-de-cuplu'), icon: couple },
  { title: 'Terapia de familie', href: therapy('terapie-de-familie'), icon: family },
  { title: 'Terapia rapidă', href: therapy('terapie-rapida'), icon: fast },
]

/**
 * Example: `living-with-worry` becomes `/ro/blog/terapie/living-with-worry` after the website's
 * base path.
 */
const article = (slug: string) => websitePage(`/blog/terapie/${slug}`)

export const articles = [
  { title: 'Prima ședință, fără surprize', href: article('your-first-session'), picture: firstSession },
  { title: 'Un atac de panică are un sfârșit', href: article('a-panic-attack-has-an-end'), picture: panic },
  { title: 'Când grijile nu tac', href: article('living-with-worry'), picture: worry },
  {
    title: 'Când cel mai greu e să te ridici din pat',
    href: article('when-getting-up-is-the-hard-part'),
    picture: morning,
  },
]
