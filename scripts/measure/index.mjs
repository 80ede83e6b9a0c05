// `npm run measure [rounds]` compares how long the app and an almost empty page take to open. Run nothing else
// meanwhile.
import { chromium } from '@playwright/test'
import { quasar } from '@quasar/vite-plugin'
import vue from '@vitejs/plugin-vue'
import { build, preview } from 'vite'
import { findChromium } from '../chromium.mjs'
import { timeStart } from './timeStart.mjs'

const loginForm = 'input[type=email]'
const tiles = '.home-tile'

/** The app's pages to measure. Each may take at most `limit` times as long to open as an almost empty page. */
const starts = [
  { name: 'login form', path: '/en/login', shows: loginForm, limit: 1.5 },
  { name: 'client’s greeting', account: 'client', path: '/', shows: '.hello h2', limit: 2.2 },
  { name: 'specialist’s tiles', account: 'specialist', path: '/', shows: tiles, limit: 2.2 },
  { name: 'the same in Romanian', account: 'admin', language: 'ro', path: '/', shows: tiles },
]

export async function measureStarts(rounds) {
  const app = await serve()
  const emptyPage = await buildEmptyPage()
  const browser = await chromium.launch({ executablePath: findChromium({ install: true }) })

  const runs = [
    { name: 'empty page', address: emptyPage.origin, shows: '.q-btn' },
    ...starts.map((start) => ({ ...start, address: app.origin + start.path })),
  ]
  for (const run of runs) run.phone = await openPhone(browser, app.origin, run)

  for (const firstVisit of [false, true]) {
    console.log(
      `\n${firstVisit ? 'With an empty cache' : 'As every day'}: medians of ${rounds} starts in turn`,
    )
    const results = runs.map(() => [])
    // The first three rounds don't count: they warm up the browser and, unless `firstVisit` is set, fill its cache.
    for (let round = -3; round < rounds; round++) {
      for (const [index, run] of runs.entries()) {
        const result = await timeStart(run.phone, run, { firstVisit })
        if (round >= 0) results[index].push(result)
      }
    }
    report(runs, results)
  }
  await Promise.all([browser.close(), app.server.close(), emptyPage.server.close()])
}

async function buildEmptyPage() {
  const config = {
    configFile: false,
    root: 'scripts/measure/emptyPage',
    plugins: [vue(), quasar()],
    build: { outDir: '../../../node_modules/.cache/orvia/emptyPage', emptyOutDir: true },
  }
  await build({ ...config, logLevel: 'warn' })
  return serve(config)
}

async function serve(config) {
  const server = await preview({ ...config, logLevel: 'warn', preview: { port: 0 } })
  return { server, origin: new URL(server.resolvedUrls.local[0]).origin }
}

/** Opens a browser context with its own storage and cache, and logs in with the demo account, if one is given. */
async function openPhone(browser, baseURL, { account: word, language }) {
  const phone = await browser.newContext({ baseURL, viewport: { width: 390, height: 844 }, locale: 'en-GB' })
  if (!word) return phone

  const { accounts } = await (await phone.request.get('/_local.json')).json()
  const { email, password } = accounts.find((account) => account.case === word)
  const page = await phone.newPage()
  await page.goto('/en/login')
  await page.locator(loginForm).fill(email)
  await page.keyboard.press('Enter')
  await page.getByRole('textbox', { name: 'Password' }).fill(password)
  await page.keyboard.press('Enter')
  await page.waitForURL(/customer|provider/)
  if (language) {
    const SSOcookie = await page.evaluate(() => localStorage.SSOcookie)
    await phone.request.post('/rest/v2/client/saveLanguage', { data: language, headers: { SSOcookie } })
  }
  await page.close()
  return phone
}

function report(runs, results) {
  const median = (index, field) =>
    results[index].map((result) => result[field]).sort((a, b) => a - b)[Math.floor(results[index].length / 2)]

  const rows = runs.map(({ name, limit }, index) => {
    const times = median(index, 'time') / median(0, 'time')
    if (times > limit) process.exitCode = 1
    const row = {
      ms: Math.round(median(index, 'time')),
      times: Number(times.toFixed(2)),
      ...(limit && { limit }),
      files: median(index, 'files'),
      KiB: Math.round(median(index, 'bytes') / 1024),
    }
    return [name, row]
  })
  console.table(Object.fromEntries(rows))
}
