/*
 * Builds the offer cards that a company shows to its members, and draws the icons on them. Each
 * card names its icon by a path whose last part is a key of the icon map below, and a separate
 * request fetches the drawing by that key. Texts are written in English and Romanian side by side,
 * and the caller's function picks one.
 */
import type { BenefitOffer } from '@/types/benefits'
import type { LocaleText } from '../server/localeText'
import type { SponsorCode } from './sponsors'

/**
 * Every company offers free sessions. Only Kelvoris, the demo client's company, has more offers. Their buttons show
 * each kind of link: a phone number, a page of the app and a website.
 */
export function offersOf(
  code: SponsorCode,
  website: string,
  text: (text: LocaleText) => string,
): BenefitOffer[] {
  // Both languages are required here, so a card can't lack one of them.
  const say = (en: string, ro: string) => text({ en, ro })
  // This card is the same for every company except for the address of the website. The paths are
  // appended directly, so the website must not end in a slash. The links name their language
  // themselves and don't follow the language of the texts.
  const sessions = {
    icon: '/offers/heart',
    title: say('Sessions with a specialist', 'Ședințe cu un specialist'),
    description: say(
      'Your free sessions are taken off the price when you book. Nobody learns what you talk about.',
      'Ședințele gratuite se scad din preț la rezervare. Nimeni nu află despre ce vorbiți.',
    ),
    ctaLabel: say('Find a specialist', 'Găsiți un specialist'),
    ctaUrl: '/ro/help-store-search?benefit=COMPANY_SESSIONS',
    '2ndCtaLabel': say('How it works', 'Cum funcționează'),
    '2ndCtaUrl': `${website}/public-assets/help/benefits/employer`,
  }
  if (code !== 'kelvoris') return [sessions]

  // The sessions come first, as for other companies. The last card has no second button, so the
  // fields of that button may be missing.
  return [
    sessions,
    {
      icon: '/offers/phone',
      title: say('Help line', 'Linie de ajutor'),
      description: say('A psychologist answers, day and night.', 'Un psiholog vă răspunde, zi și noapte.'),
      ctaLabel: say('Call now', 'Sunați acum'),
      ctaUrl: 'tel:0800000000',
      '2ndCtaLabel': say('Write instead', 'Scrieți-ne'),
      '2ndCtaUrl': '/customer/messages',
    },
    {
      icon: '/offers/leaf',
      title: say('A calmer working day', 'O zi de lucru mai liniștită'),
      description: say('Short exercises for a break.', 'Exerciții scurte pentru o pauză.'),
      ctaLabel: say('Start an exercise', 'Începeți un exercițiu'),
      ctaUrl: '/self-help',
      '2ndCtaLabel': say('Read more', 'Citiți mai mult'),
      '2ndCtaUrl': `${website}/en/blog?from=kelvoris`,
    },
    {
      icon: '/offers/heart',
      title: say('Kelvoris Cares', 'Kelvoris Cares'),
      description: say('What else your company does for you.', 'Ce mai face compania pentru dvs.'),
      ctaLabel: say('Open the intranet', 'Deschideți intranetul'),
      ctaUrl: 'https://intranet.kelvoris.example/cares',
    },
  ]
}

/**
 * Each entry holds the background colour, the colour of the shape and its path, in this order. The
 * path is drawn in a square of 48 by 48 units.
 */
const icons = new Map([
  ['heart', ['#fde3e9', '#e0518f', 'M24 34c-12-8-11-18-5-18 3 0 5 2 5 4 0-2 2-4 5-4 6 0 7 10-5 18z']],
  [
    'phone',
    ['#e8ecfb', '#2e47b0', 'M17 14h3l3 6-3 2c1 3 3 5 6 6l2-3 6 3v3c0 2-2 3-4 3-9-1-15-7-16-16 0-2 1-4 3-4z'],
  ],
  ['leaf', ['#d9f9e6', '#22a866', 'M34 14c1 13-5 20-15 18l-3 3-2-2 3-3c-3-10 4-17 17-16z']],
])

/**
 * Returns undefined for an unknown name, which the route answers with a 404. The name only selects
 * an entry and isn't written into the drawing.
 */
export function offerIcon(name: string): string | undefined {
  const [ground, colour, shape] = icons.get(name) ?? []
  if (!shape) return undefined
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">
    <rect width="48" height="48" rx="14" fill="${ground}"/><path d="${shape}" fill="${colour}"/>
  </svg>`
}
