/*
 * Serves the advertisements of the home page and draws their pictures as SVG. The list gives each
 * campaign two picture addresses built from its id, and the picture route uses that id to look up
 * the colours. A campaign therefore needs an entry in both the list and the colour map.
 */
import type { CampaignVoucher } from '@/types/benefits'
import { pictureReply } from '../files/replies'
import { signedIn } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { routes } from '../server/routes'
import { day } from '../server/time'

/** Campaigns are advertisements on the client's home page. Only the demo client has any. */
export const campaignRoutes = routes()

/**
 * Gives a UTC date such as "2027-03-16". The voucher's date is worked out once, when this module
 * loads, and doesn't move while the server runs.
 */
const inDays = (days: number) => new Date(Date.now() + days * day).toISOString().slice(0, 10)

/** The voucher in the first campaign below. Clients can redeem its code. */
export const offeredVoucher = { voucherCode: 'CALM50', voucherValue: 50, expirationDate: inDays(21) }

const campaigns = [
  {
    id: 'NEW_START',
    description: { en: 'A gentle start, on us', ro: 'Un început blând, din partea noastră' },
    ...offeredVoucher,
    destinationUrl: '/ro/vouchers-shop',
  },
  {
    id: 'EVENINGS',
    description: {
      en: 'Sessions in the evening, when the day is done',
      ro: 'Ședințe seara, când ziua s-a încheiat',
    },
    destinationUrl: '/en/help-store-search',
  },
  {
    id: 'ZARBO_VELTORA',
    description: {
      en: 'Five minutes to find your inner balance',
      ro: 'Cinci minute pentru echilibrul interior',
    },
    destinationUrl: 'https://veltora.example/balance',
  },
]

// The description is taken out of the spread because it holds both languages, and the reply
// carries only one. The picture addresses lack the "/public-assets" prefix of the route below, so
// whoever loads them must add it.
campaignRoutes.get('/api/customer-company/v1/campaigns', signedIn, (c) =>
  c.json<CampaignVoucher[]>(
    (c.var.user.case === 'client' ? campaigns : []).map(({ description, ...campaign }) => ({
      ...campaign,
      description: textFor(c)(description),
      imageUrl: `/campaigns/${campaign.id}/wide`,
      imageUrlMobile: `/campaigns/${campaign.id}/narrow`,
    })),
  ),
)

/**
 * The order matters: sky, sun, far hills, middle hills, near hills.
 */
const colours = new Map([
  ['NEW_START', ['#fff1e6', '#ffc98a', '#f9c0cc', '#ef93b4', '#c96a9e']],
  ['EVENINGS', ['#eceeff', '#fff6d6', '#c7cdf7', '#98a4ec', '#6577d6']],
  ['ZARBO_VELTORA', ['#e9faf1', '#ffe08a', '#b5ebcd', '#7fd3ae', '#3fa58d']],
])

/** The campaign's picture: hills under a sun. The part of the card where the text stands is left empty. */
campaignRoutes.get('/public-assets/campaigns/:id/:shape', (c) => {
  // An unknown id leaves all five colours undefined and gets a 404.
  const [sky, sun, far, middle, near] = colours.get(c.req.param('id')) ?? []
  if (!sky) return c.notFound()
  // Any shape other than "wide" gets the narrow picture. The wide one moves the drawing right, so
  // the sun's centre is at 400 + 560 = 960 of 1216. The narrow one moves it down: the sun's glow
  // starts at 16 × 0.8 + 202 = 214.8 of 400.
  const [size, place] =
    c.req.param('shape') === 'wide'
      ? ['1216 248', 'translate(560 0)']
      : ['400 400', 'translate(-110 202) scale(.8)']
  return pictureReply(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size}">
    <rect width="100%" height="100%" fill="${sky}"/>
    <g transform="${place}">
      <circle cx="400" cy="108" r="92" fill="${sun}" opacity=".3"/><circle cx="400" cy="108" r="60" fill="${sun}"/>
      <path d="M0 250c110-10 150-130 260-126s130 50 210 30 110-84 190-84v180z" fill="${far}"/>
      <path d="M70 250c120-10 160-76 270-72s160 20 320-44v116z" fill="${middle}"/>
      <path d="M230 250c130-6 220-70 430-56v56z" fill="${near}"/>
      <path d="M212 66q9-9 16 0 7-9 16 0m14-26q7-7 12 0 5-7 12 0" fill="none" stroke="${near}" stroke-width="2.5" stroke-linecap="round"/>
    </g>
  </svg>`)
})
