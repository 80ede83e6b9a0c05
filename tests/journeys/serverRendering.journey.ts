/*
 * Checks the website's pages as the server sends them, in the time before their scripts run, and
 * after hydration. `pages` lists addresses with the texts they must show, for the test without
 * JavaScript and the one that looks for mismatches. Tests of early input hold the scripts back,
 * use the page, let the scripts go and check that nothing was lost. The last group starts servers
 * of its own: a back end that delays, breaks or changes replies, and a renderer from `createPages`
 * that depends on it.
 */
import { createServer, type RequestListener, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { Page } from '@playwright/test'
import { createPages } from '../../scripts/websitePages.mjs'
import { enterCredentials, expect, test } from './support'

const article = 'blog/terapie/your-first-session'

/** The paths of some pages in each language, each with a text that shows only when the page has its content. */
const pages = {
  en: {
    '': 'Find the right Specialist',
    'help-store-search': 'Andrei Munteanu',
    'a/anca-turcanu': 'Anca Țurcanu',
    'help-store/mental-health': 'Depression',
    'vouchers-shop': 'lei discount',
    'psychotherapy-sessions-subscription': '3 Psychotherapy sessions',
    [article]: 'Your first session',
    'servicii/psihoterapie': 'psihoterapie',
  },
  ro: {
    '': 'specialistul potrivit',
    'help-store-search': 'Andrei Munteanu',
    'a/anca-turcanu': 'Anca Țurcanu',
    [article]: 'Prima ședință',
  },
}
/**
 * Turns the table into a flat list, with the eight English addresses first. An empty path adds no
 * slash: `en` with `''` becomes `/en`, and with `vouchers-shop` it becomes `/en/vouchers-shop`.
 */
const addresses = Object.entries(pages).flatMap(([language, texts]) =>
  Object.entries(texts).map(([path, text]) => ({ path: `/${language}${path && `/${path}`}`, text })),
)

/** Opens the menu, which only works once the page is hydrated. */
async function openMenu(page: Page) {
  await page.getByRole('button', { name: 'Menu' }).click()
  await expect(page.getByRole('button', { name: 'Menu', expanded: true })).toBeVisible()
}

test.describe('without JavaScript', () => {
  test.use({ javaScriptEnabled: false })

  test('a page has its text, title, description and canonical URL', async ({ page, website }) => {
    for (const { path, text } of addresses) {
      await page.goto(website + path)
      await expect(page.locator('main, .q-page'), path).toContainText(text)
      // The title needs some text before " - Orvia" and must not start with 404, so the page for
      // missing addresses can't pass.
      await expect(page, path).toHaveTitle(/^(?!404).+ - Orvia/)
      await expect(page.locator('meta[name=description]'), path).toHaveAttribute('content', /\w/)
      // A landing page is in Romanian in every language, so all its addresses name the Romanian one.
      const canonical = path.replace('/en/servicii/', '/ro/servicii/')
      await expect(page.locator('link[rel=canonical]'), path).toHaveAttribute('href', website + canonical)
    }
    await page.goto(`${website}/en`)
    const toTherapy = page.locator(`a[href="${website}/en/servicii/psihoterapie"]`)
    // The link only has to be in the HTML. Whether a visitor can see it doesn't matter here.
    await expect(toTherapy, 'a link for search engines').toBeAttached()
    await page.goto(website.replace('pemix', 'norvela.pemix'))
    await expect(page.locator('.q-page')).toContainText('Norvela')

    // Each of these addresses fails at a different place, such as an unknown article, tag,
    // specialist or test. The status itself must be 404, because a search engine may index a page
    // that says "not found" with status 200.
    for (const missing of [
      '/en/nothing/here',
      '/en/blog/terapie/nothing-here',
      '/en/blog/nothing',
      '/en/blog/tag/nothing',
      '/en/a/nobody',
      '/en/tests/nothing',
      '/en/help-store/nothing',
      '/en/help-store/mental-health/nothing',
    ]) {
      const reply = await page.goto(website + missing)
      expect(reply?.status(), missing).toBe(404)
      await expect(page, missing).toHaveTitle(/^404/)
    }
    const signUp = await page.goto(`${website}/en/signup`)
    // The server sends this page without its content, but must not report it as missing.
    expect(signUp?.status(), 'a page that only the browser renders').toBe(200)

    await page.goto(`${website}/en/${article}`)
    // No script runs here, so the browser itself has to follow the link to the section. This needs
    // the heading's id in the server's HTML.
    await page.getByRole('link', { name: 'What you take home' }).click()
    await expect(page.locator('h2:target')).toHaveText('What you take home')

    await page.goto(`${website}/bg/blog`)
    // Two Cyrillic letters in a row can only come from the name of a month, not from digits.
    await expect(page.locator('time').first(), 'a month in the language of the page').toHaveText(/[а-я]{2}/)

    await page.goto(`${website}/corporate/admin/newsfeed`)
    // With JavaScript off, no script of the page can have led here.
    await expect(page).toHaveURL(`${website}/customer`)
  })
})

test('server-rendered pages hydrate without mismatches, and prefetched data isn’t requested again', async ({
  page,
  website,
}) => {
  test.slow()
  const troubles: string[] = []
  const asked: string[] = []
  // Only messages about mismatches are kept. Other output in the console doesn't fail the test,
  // but uncaught errors do, through the next listener.
  page.on('console', (entry) => entry.text().includes('mismatch') && troubles.push(entry.text()))
  page.on('pageerror', (error) => troubles.push(error.message))
  page.on('request', (request) => asked.push(new URL(request.url()).pathname))

  const openAll = async () => {
    // Both widths are needed, because a phone and a computer can get different layouts from the
    // same HTML.
    for (const width of [390, 1440]) {
      await page.setViewportSize({ width, height: 900 })
      // The first eight entries are the English pages.
      for (const { path, text } of addresses.slice(0, 8)) {
        await page.goto(website + path)
        await expect(page.locator('.q-page')).toContainText(text)
        // The app sends this request after hydration. Checking for troubles earlier could miss a
        // mismatch that is yet to be reported.
        await expect.poll(() => asked.includes('/rest/v2/public/islogged'), path).toBe(true)
        expect(troubles, `${path} at ${width}`).toEqual([])
        // Without this, the request of the previous page would end the next poll at once, before
        // the next page is hydrated.
        asked.length = 0
      }
    }
  }
  await openAll()
  await page.goto(`${website}/en/login`)
  await enterCredentials(page, 'client')
  await page.waitForURL('**/customer')
  // The same pages are opened again with a session, since a signed-in user can see other content
  // than a visitor.
  await openAll()

  await page.goto(`${website}/en/${article}`)
  await expect(page.locator('.header--logged-in')).toBeVisible()
  // `asked` was last emptied at the end of `openAll`, so it holds the requests made since then.
  // The article came with the HTML and must not be requested again.
  expect(asked.filter((path) => path.startsWith('/api/v1/posts'))).toEqual([])

  await page.setViewportSize({ width: 390, height: 900 })
  const letScriptsGo = await holdScripts(page)
  // By default, `goto` waits for the page's load event, which would wait for the held scripts.
  // With `commit`, it returns as soon as the reply arrives.
  await page.goto(`${website}/en`, { waitUntil: 'commit' })
  await page.getByRole('button', { name: 'Menu' }).click()
  letScriptsGo()
  await expect(page.getByRole('link', { name: 'Sign out' }), 'the menu for signed-in users').toBeVisible()
})

/** Blocks the page's scripts until the returned function is called. */
async function holdScripts(page: Page): Promise<() => void> {
  let letGo = () => {}
  const scripts = new Promise<void>((resolve) => (letGo = resolve))
  // All requests for scripts wait for the same promise, so one call releases them together.
  // Scripts requested after that pass without delay.
  await page.route('**/assets/*.js', async (route) => (await scripts, route.continue()))
  return letGo
}

test('a tap on a button before hydration takes effect afterwards', async ({ page, website }) => {
  const letScriptsGo = await holdScripts(page)
  await page.goto(`${website}/en`, { waitUntil: 'commit' })
  await page.getByRole('button', { name: 'Menu' }).click()
  letScriptsGo()
  await expect(page.getByRole('button', { name: 'Menu', expanded: true })).toBeVisible()
})

test('a page works if a stylesheet is lost once, and can still be read if it is lost for good', async ({
  page,
  website,
}) => {
  // The counter falls with each request for the stylesheet. The first request finds 1 and is
  // aborted, and the second finds 0 and passes.
  let losses = 1
  await page.route('**/assets/SpecialistsAvatars-*.css', (route) =>
    losses-- > 0 ? route.abort() : route.continue(),
  )
  await page.goto(`${website}/en`)
  await openMenu(page)
  // From 1 to -1 are exactly two requests: the lost one and its repetition.
  expect(losses).toBe(-1)

  // Subtracting 1 from `Infinity` leaves `Infinity`, so every further request for the stylesheet
  // is aborted.
  losses = Infinity
  await page.goto(`${website}/en/${article}`)
  const notice = page.getByRole('alert').filter({ hasText: 'Server error' })
  await expect(notice).toBeVisible()
  const link = page.getByRole('link', { name: 'What you take home' })
  for (let taps = 0; taps < 2; taps++) await link.click()
  // Even without the stylesheet, links within the article must still work.
  await expect(page.locator('h2:target')).toBeInViewport()
  await notice.getByRole('button', { name: 'Close' }).click()
  await expect(notice).toBeHidden()

  await page.goto(`${website}/en/${article}`)
  await expect(notice).toBeVisible()
  // From here on the counter is 0 or less, so the stylesheet loads when "Retry" asks for it.
  losses = 0
  await notice.getByRole('button', { name: 'Retry' }).click()
  await expect(notice).toBeHidden()
  await openMenu(page)
})

test('a page without its scripts loads again once the browser is online, unless that would lose a text', async ({
  page,
  website,
}) => {
  // The route reads this variable anew for each request, so the test can switch the connection
  // while the page is open.
  let isConnected = false
  await page.route('**/assets/*.js', (route) => (isConnected ? route.continue() : route.abort()))
  await page.goto(`${website}/en/contact`)
  const goOnline = async () => {
    isConnected = true
    // The page answers the `online` event with a HEAD request. The wait has to begin before the
    // event is sent, or a quick reply could be missed.
    const isReachable = page.waitForResponse((reply) => reply.request().method() === 'HEAD')
    await page.evaluate(() => dispatchEvent(new Event('online')))
    await isReachable
  }
  // This field is at the top of the page. Further down, the page would hide its header with the menu.
  const name = page.getByRole('textbox', { name: 'Full name' })
  await name.fill('Maya')
  await goOnline()
  // A reload would have emptied the field, so the typed name shows that the page was left alone.
  await expect(name).toHaveValue('Maya')

  isConnected = false
  await page.reload()
  // Nothing has been typed since the reload, so now the page must load again by itself. The wait
  // for `load` comes first in the list, so that it begins before the page is told to be online.
  await Promise.all([page.waitForEvent('load'), goOnline()])
  await openMenu(page)
})

test('a page first ends the session if a log-out was interrupted, and then works as usual', async ({
  page,
  website,
}) => {
  // Runs on each load before the page's own scripts, so the app finds the mark when it starts.
  await page.addInitScript(() => localStorage.setItem('logOutPending', 'true'))
  await page.goto(`${website}/en`)
  await openMenu(page)
  // `null` means that the app has removed the mark.
  expect(await page.evaluate(() => localStorage.getItem('logOutPending'))).toBeNull()
})

test('a page that was scrolled before hydration stays where it is', async ({ page, website }) => {
  const offset = () => page.evaluate(() => window.scrollY)
  const letScriptsGo = await holdScripts(page)
  await page.goto(`${website}/en/help-store-search`, { waitUntil: 'commit' })
  await page.getByRole('heading', { name: 'Elena Voicu' }).scrollIntoViewIfNeeded()
  const read = await offset()
  // At offset 0, the comparison at the end couldn't show whether hydration moves the page.
  expect(read).toBeGreaterThan(0)

  const started = page.waitForRequest(/islogged/)
  letScriptsGo()
  // This request follows hydration, so the offset is compared only after the scripts have taken
  // over the page.
  await started
  expect(await offset()).toBe(read)
})

test('a link to a section of a profile leads there, even if a mail has added "?utm_…" to its end', async ({
  page,
  website,
}) => {
  for (const added of ['', '?utm_source=mail']) {
    // The addition follows the `#`, so it becomes part of the section's name:
    // `about-me?utm_source=mail`. No query is sent, and the browser alone wouldn't find this
    // section.
    await page.goto(`${website}/en/a/andrei-munteanu#about-me${added}`)
    await expect(page.locator('#about-me'), added).toBeInViewport()
    // Without this, the second address would differ from the first only after the `#`, and the
    // browser would stay on the loaded page instead of opening it anew.
    await page.goto('about:blank')
  }
})

test('text typed before hydration stays in its fields, and a search started then is run', async ({
  page,
  website,
}) => {
  const letScriptsGo = await holdScripts(page)
  await page.goto(`${website}/en/blog`, { waitUntil: 'commit' })
  const email = page.getByLabel('Email address')
  await email.fill('ana@example.com')
  const search = page.getByRole('searchbox')
  // Grammar checkers put elements of their own in front of a field.
  await search.evaluate((field) => field.before(document.createElement('grammar-checker')))
  await search.pressSequentially('first')
  await search.press('Enter')

  // The search was started while the scripts were held, so the wait must begin before they are
  // released.
  const searched = page.waitForRequest(/search\/first/)
  letScriptsGo()
  await searched
  await expect(search).toHaveValue('first')
  await expect(email).toHaveValue('ana@example.com')
})

test.describe('on a phone', () => {
  // The browser also sends this with its requests, so the server can know that it renders for a
  // phone before any script runs.
  test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 14; K) Chrome/131.0.0.0 Mobile Safari/537.36' })

  test('the newsletter’s form, opened before hydration, stays open', async ({ page, website }) => {
    const letScriptsGo = await holdScripts(page)
    await page.goto(`${website}/en/tests/burnout`, { waitUntil: 'commit' })
    const form = page.getByRole('complementary')
    await form.getByText('Subscribe to our newsletter').click()
    const email = form.getByLabel('Email address')
    await email.fill('ana@example.com')

    const started = page.waitForRequest(/islogged/)
    letScriptsGo()
    await started
    // The visitor has already opened the form and typed in it. Hydration must neither close it nor
    // empty the field.
    await expect(email).toBeVisible()
    await expect(email).toHaveValue('ana@example.com')
  })
})

test('fifty visitors at the same time each get the page that they asked for', async ({
  request,
  origin,
  website,
}) => {
  const { host } = new URL(website)
  // Languages repeat after three visits and partners after four, so neighbouring visits differ in
  // both. For example, visit 5 asks for French (5 % 3 = 2) on the site of norvela (5 % 4 = 1).
  const visits = Array.from({ length: 50 }, (_, index) => {
    const [language, title] = [
      ['en', 'One platform'],
      ['ro', 'O singură platformă'],
      ['fr', ''],
    ][index % 3]!
    const partner = ['', 'norvela.', 'pelka.', 'corvane.'][index % 4]!
    return { language, title, partner }
  })
  // All visits start together, so that their renderings overlap. If they shared any state, a page
  // could show another visitor's language or partner.
  const rendered = await Promise.all(
    visits.map(async ({ language, partner }) => {
      let page = ''
      // On a busy machine, the server may stop waiting for a page and reply without it. Then the request is repeated.
      await expect(async () => {
        // The request goes to `origin`, and only the Host header names the partner's site. So the
        // names need no entry in the DNS.
        const reply = await request.get(`${origin}/${language}`, { headers: { Host: partner + host } })
        expect(reply.status()).toBe(200)
        page = await reply.text()
      }).toPass()
      return page
    }),
  )
  // `Promise.all` keeps the order of the visits, so the same index finds the page that belongs to
  // each.
  for (const [index, { language, title, partner }] of visits.entries()) {
    expect(rendered[index]).toContain(`<html lang="${language}"`)
    expect(rendered[index]).toContain(title)
    // `slice` removes the dot at the end, so `pelka.` becomes `pelka`. A partner's page must not
    // link to the other two, and a page of the main website to none of the three.
    const others = ['norvela', 'pelka', 'corvane'].filter((name) => name !== partner.slice(0, -1))
    for (const other of others) expect(rendered[index]).not.toContain(`//${other}.`)
  }
})

test.describe('protection against attacks', () => {
  const servers: Server[] = []
  // Port 0 lets the system choose a free port, which is known only once the server listens. Each
  // server is also remembered, so that it can be closed after the test.
  async function listen(handler: RequestListener): Promise<number> {
    const server = createServer(handler).listen(0)
    servers.push(server)
    await new Promise((resolve) => server.once('listening', resolve))
    return (server.address() as AddressInfo).port
  }
  // `splice(0)` empties the list while it returns the servers, so none of them is closed twice.
  test.afterEach(() => servers.splice(0).forEach((server) => server.close()))

  test('a forged Host header doesn’t make the server send requests to another host', async ({
    request,
    origin,
    website,
  }) => {
    let calls = 0
    // Counts every request that arrives here. Three of the hosts below contain this port.
    const port = await listen((_, response) => void response.end(String(calls++)))
    for (const host of [
      `pemix.localhost:${port}`,
      `x@localhost:${port}.localhost`,
      `evil.localhost:${port}`,
      'x@pemix.localhost',
    ]) {
      const reply = await request.get(`${origin}/en/${article}`, { headers: { Host: host } })
      // The server may refuse such a request. If it does send a page, the canonical link must name
      // the real website, not the host from the header.
      if (reply.ok())
        expect(await reply.text()).toContain(`<link rel="canonical" href="${website}/en/${article}"`)
    }
    expect(calls).toBe(0)
  })

  test('when fifty pages are rendering, the next visitor gets an empty page that the browser renders', async ({
    page,
    origin,
    website,
  }) => {
    let letAnswer = () => {}
    const pause = new Promise<void>((resolve) => (letAnswer = resolve))
    // Every request waits for the same pause and then gets the reply of `origin`. Until
    // `letAnswer` is called, no page that needs this back end can be completed.
    const port = await listen(async ({ url }, response) => {
      await pause
      response.setHeader('Content-Type', 'application/json').end(await (await fetch(origin + url)).text())
    })
    const site = await listen(await createPages({ address: website, backEnd: `http://localhost:${port}` }))
    const visit = () => fetch(`http://localhost:${site}/en/${article}`)

    const visits = Array.from({ length: 51 }, visit)
    // Fifty visits wait for the back end, so the first reply must be the one to the visit that
    // found no free place.
    const refused = await Promise.race(visits)
    expect(refused.status).toBe(503)
    // The empty page must not be stored, or a cache could keep sending it when there is room
    // again.
    expect(refused.headers.get('Cache-Control')).toBe('no-store')
    letAnswer()
    await Promise.all(visits)
    // A place may become free slightly after its reply was sent, so the visit is repeated until it
    // succeeds.
    await expect.poll(async () => (await visit()).status, 'when the fifty pages are done').toBe(200)

    const body = await refused.text()
    // The refused page is now served at the article's real address, where its scripts and data can
    // be loaded. The heading shows that the browser renders the article from it.
    await page.route(`${website}/en/${article}`, (route) =>
      route.fulfill({ status: 503, contentType: 'text/html', body }),
    )
    await page.goto(`${website}/en/${article}`)
    await expect(page.getByRole('heading', { level: 1 })).toHaveText('Your first session, without surprises')
  })

  test('while the back end fails, search engines get an error instead of a page without its content', async ({
    website,
  }) => {
    const port = await listen((_, response) => void response.writeHead(500).end())
    const site = await listen(await createPages({ address: website, backEnd: `http://localhost:${port}` }))
    // Each of these pages needs data. A 404 would tell search engines that the page doesn't exist,
    // which can't be known while the back end fails.
    for (const path of [
      article,
      'a/anca-turcanu',
      'tests/burnout',
      'help-store/mental-health',
      'help-store/mental-health/depression',
    ])
      expect((await fetch(`http://localhost:${site}/en/${path}`)).status, path).toBe(500)
  })

  test('an article’s title and content can’t run scripts', async ({ page, origin, website }) => {
    // Written unescaped into a script element, this text would close it and start a script of its
    // own.
    const title = '</script><script>window.harmed = true</script>'
    const port = await listen(async ({ url }, response) => {
      const reply = await (await fetch(origin + url)).json()
      // Only the article's own reply is changed. All others pass as `origin` sent them.
      if (url?.endsWith('/your-first-session')) {
        const forged = {
          modules: { pageMeta: { pageScripts: [{ children: 'window.harmed = true' }] } },
          replies: {},
        }
        reply.data.title = title
        // The content brings an element with the id `initial-state`. If the app took its state
        // from there, it would add the script that the forged state contains.
        reply.data.content = `<p id="initial-state">${JSON.stringify(forged)}</p>`
      }
      response.setHeader('Content-Type', 'application/json').end(JSON.stringify(reply))
    })
    const site = await listen(await createPages({ address: website, backEnd: `http://localhost:${port}` }))
    const rendered = await (await fetch(`http://localhost:${site}/en/${article}`)).text()
    // Proves that the forged text is in the page. Otherwise, the last check would pass without
    // testing anything.
    expect(rendered).toContain('harmed')

    await page.route(`${website}/en/${article}`, (route) =>
      route.fulfill({ contentType: 'text/html', body: rendered }),
    )
    await page.goto(`${website}/en/${article}`)
    // The whole title must show as plain text, including its tags.
    await expect(page.getByRole('heading', { level: 1 })).toHaveText(title)
    // Both the title and the forged state would set `harmed`, so one check covers the two of them.
    expect(await page.evaluate(() => 'harmed' in window)).toBe(false)
  })
})
