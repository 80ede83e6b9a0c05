/*
 * Serves a small help centre: an index page and one page for each article, all built from the
 * `articles` table. A key of the table is the part of the path after `home`, so adding an entry
 * creates both the page and its link in the index. `page` gives both kinds of page the same frame
 * and style.
 */
import { html } from 'hono/html'
import type { Markup } from '../local/panel'
import { plainPage } from '../local/plainPage'
import { routes } from '../server/routes'

/** A stand-in for the help centre, with the articles to which the app links. */
export const helpCenterRoutes = routes()

/**
 * The labels only describe the positions. In `creditArticles` the same pair follows the list of
 * numbers.
 */
type Article = [title: string, text: string]

/** Articles about credit. The numbers are the ids of the English and the Romanian version. */
const creditArticles: [numbers: number[], ...Article][] = [
  [
    [36471072, 36438245],
    'Orvia Credit for specialists',
    'Earn it with your referral code. Spend it in the Orvia Store, or cash it out.',
  ],
  [
    [35815651, 35717397],
    'Orvia Credit',
    'Earn it with your referral code, or add a voucher. It pays for sessions and chats.',
  ],
  [
    [36438167, 35946760],
    'Cashing out',
    'Once you have reached the limit, all your credit goes to your bank account, less a fee.',
  ],
  [[35422548, 36471000], 'Who can cash out', 'Specialists can. Clients use their credit to book.'],
]

/**
 * Each credit article is entered once for each of its numbers, so 36471072 and 36438245 open the
 * same text and the index shows its title twice. The other keys are written out in full, and some
 * contain slashes, such as `benefits/pelka`.
 */
const articles: Record<string, Article> = {
  ...Object.fromEntries(
    creditArticles.flatMap(([numbers, ...article]) =>
      numbers.map((number) => [`servicedesk/customer/portal/4/article/${number}`, article]),
    ),
  ),
  messages: [
    'Messages',
    'Write to your specialist at any time. You see here when your message has been read.',
  ],
  'help-requests': [
    'Requests for help',
    'A client who is looking for you describes the problem. Answer, or pass.',
  ],
  premium: [
    'Premium for specialists',
    'Premium specialists are found first and pay a lower fee for each session.',
  ],
  'wire-transfer': [
    'Paying by bank transfer',
    'Your session is confirmed as soon as the transfer has arrived.',
  ],
  'e-invoicing': [
    'E-invoices',
    'Get a digital certificate, register it for your company in the Virtual Private Space, then authorise Orvia under "My profile". Your accountant can do it for you.',
  ],
  'instant-invoices': [
    'Instant invoices',
    'Write one only for a session at your office that was not paid in Orvia.',
  ],
  account: ['Deleting or exporting your account', 'Export your profile first: a deletion cannot be undone.'],
  'desktop-apps': [
    'Orvia for Windows and macOS',
    'The installers are handed out by the public website. This server has none, and Orvia works in your browser as it is.',
  ],
  contact: ['Contact us', 'Write to support@orvia.example. We answer within one working day.'],
  benefits: ['Adding benefits', 'Choose "Add benefits" on your home page, and say where you have them from.'],
  'benefits/employer': [
    'Benefits from your employer',
    'Enter your work address or the code that you were given.',
  ],
  'benefits/dasolin': ['Benefits from Dasolin', 'The barcode stands at the top of your test results.'],
  'benefits/pelka': ['Benefits from Pelka', 'Your personal number tells us which insurance you have.'],
  'benefits/pradelis': ['Benefits from Pradelis', 'The code stands on the back of your voucher.'],
  'benefits/corvane': ['The Corvane subscription', 'Sessions and discounts, paid with your phone bill.'],
  'benefits/corvane-terms': ['Corvane’s terms', 'What the carrier bills, and how you end the subscription.'],
  'servicedesk/customer/portal/4/article/35880970': [
    'Camera and microphone',
    'Allow both for Orvia in the settings of your phone, or behind the icon beside the address in your browser. Then join the session again.',
  ],
  terms: ['Terms and conditions', 'What you may expect of Orvia, and what Orvia expects of you.'],
  privacy: ['Privacy policy', 'Who sees your data, for how long, and how you have it deleted.'],
  cookies: ['Cookie policy', 'Which cookies we set, and what each is for.'],
  'service-level': ['Service levels', 'How fast we answer, and how often the service may be down.'],
  'dasolin-terms': ['Dasolin’s terms and conditions', 'What holds for meetings with Dasolin’s specialists.'],
  'dasolin-note': ['Dasolin’s information note', 'What the clinic keeps about you, and why.'],
  'dasolin-employees': [
    'Data processing for Dasolin’s employees',
    'Dasolin learns how many of its people use Orvia, never who they are or what they talk about.',
  ],
}

/**
 * The routes, the links of the index and the redirect all build on this path, so they move
 * together when it changes.
 */
const home = '/public-assets/help'

const style = `
  body { max-width: 36rem; margin: auto; padding: 2rem 1rem; color: #1d2939; font: 1rem/1.6 system-ui, sans-serif }
  a { color: #2e47b0 }
`

/**
 * The title appears twice, as the title passed to `plainPage` and as the heading. `html` escapes
 * plain strings, while `body` is already markup and goes in as it is.
 */
const page = (title: string, body: Markup) =>
  plainPage(
    title,
    html`<h1>${title}</h1>
      ${body}
      <p id="back"><a href="/">Back to Orvia</a></p>
      <script>
        // The stand-in for the in-app browser shows this page in an iframe. The link is hidden there, because it would
        // open the app a second time.
        document.getElementById('back').hidden = window !== top
      </script>`,
    style,
  )

// Lists the articles in the order of the table. The nested pattern takes only the title of each
// and skips its text.
helpCenterRoutes.get(home, (c) =>
  c.html(
    page(
      'Help Center',
      html`<ul>
        ${Object.entries(articles).map(
          ([name, [title]]) => html`<li><a href="${home}/${name}">${title}</a></li>`,
        )}
      </ul>`,
    ),
  ),
)

// The pattern `.+` lets the name contain slashes; a plain parameter would end at the first one and
// miss keys such as `benefits/employer`.
helpCenterRoutes.get(`${home}/:name{.+}`, (c) => {
  // Removes one language prefix at the start, so `ro/benefits/pelka` opens `benefits/pelka`. The
  // text stays the same, as the articles have no translations. Other prefixes, such as `en/`,
  // remain part of the name and lead to a 404.
  const name = c.req.param('name').replace(/^(ro|es|pl)\//, '')
  // `hasOwn` keeps inherited names such as `constructor` from being taken for articles. A name
  // that isn't found falls back to an empty array, which leaves `title` undefined for the check
  // below.
  const [title, text] = (Object.hasOwn(articles, name) && articles[name]) || []
  if (!title) return c.notFound()
  return c.html(page(title, html`<p>${text}</p>`))
})

// Sends requests for an installer to the article that explains that there is none. The last part
// must remain a key of `articles`, or the redirect ends in a 404.
helpCenterRoutes.get('/appRepo/app.php', (c) => c.redirect(`${home}/desktop-apps`))
