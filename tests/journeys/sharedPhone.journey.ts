/*
 * Checks that private data does not outlive a session on a browser that several people use. The
 * first test runs once per build with a profile folder on disk: it views and types private data,
 * signs out, closes the browser and then searches the files left behind. The other two work with
 * live pages: one changes the account in a second tab and expects the first tab to follow, the
 * other opens a link that carries somebody else's session.
 */
import { readdir, readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { enterCredentials, expect, logIn, test } from './support'

/**
 * Words from the client's journal, conditions, drugs, documents, consultations and address, and a condition that is
 * typed below.
 */
const privateWords = [
  ...[
    'Slept seven hours',
    'Calling Elin',
    'Insomnia',
    'Worse before deadlines',
    'Melatonin',
    'Ferrous sulphate',
  ],
  ...['Blood test', 'Haemoglobin', 'Valerian tea', 'Strada Viitorului', 'Typed migraine'],
]

/** Returns the private words that the browser's profile folder contains, each with its file. */
async function findPrivateWords(folder: string): Promise<string[]> {
  // `withFileTypes` yields entries instead of plain paths, so directories can be dropped before
  // `readFile`, which would reject on them.
  const entries = await readdir(folder, { recursive: true, withFileTypes: true })
  const files = entries
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => join(parentPath, name))
  const found = files.map(async (file) => {
    const bytes = await readFile(file)
    // Text may lie on disk with one byte or two bytes per character, so both forms are searched.
    // The words are plain ASCII, so the default UTF-8 search also finds Latin-1 text.
    const isThere = (word: string) => bytes.includes(word) || bytes.includes(word, 0, 'utf16le')
    return privateWords.filter(isThere).map((word) => `${word}: ${file}`)
  })
  return (await Promise.all(found)).flat()
}

for (const build of ['app', 'website'] as const) {
  test(`after a client has logged out of the ${build}, the browser's files contain no private data`, async ({
    playwright,
    launchOptions,
    origin,
    website,
  }, { outputDir }) => {
    // Playwright gives each test its own `outputDir`, so the search can't pick up files that the
    // other build's run has written.
    const folder = join(outputDir, 'browser')
    const options = { ...launchOptions, baseURL: origin }
    const browser = await playwright.chromium.launchPersistentContext(folder, options)
    const page = await browser.newPage()
    const open = (path: string) => page.goto((build === 'app' ? origin : website) + path)
    const button = (name: string) => page.getByRole('button', { name })
    // `start` is a click that is already under way when it is passed in. The wait is still
    // registered in time, because no reply can be handled before this synchronous code has run.
    const download = (start: Promise<void>) =>
      Promise.all([browser.waitForEvent('response', (reply) => /download/i.test(reply.url())), start])

    await open('/en/login')
    await enterCredentials(page, 'client')
    await page.waitForURL('**/customer')
    await open('/customer/journal')
    // Waiting for the text proves that the private data has reached the browser. Without it, the
    // search at the end could succeed just because nothing was loaded.
    await expect(page.getByText('Slept seven hours')).toBeVisible()

    await open('/customer/profile-settings/documents')
    await button('Actions: Blood test').click()
    await download(page.getByRole('menuitem', { name: 'Download' }).click())
    await open('/customer/profile-settings/settings')
    await download(button('EXPORT PROFILE').click())

    await open('/customer/profile-settings/medical')
    await page.getByTestId('ADD_NEW').first().click()
    await page.getByLabel('Diagnostic').fill('Typed migraine')
    await page.locator('[data-tst-field=SAVE]').click()
    await expect(button('Actions: Typed migraine')).toBeVisible()
    await open('/customer/messages/chat-page/2001')
    await page.getByRole('textbox', { name: 'Type a message' }).fill('Half a message')
    // Stringifying the two storage objects gives their keys and values as one text, so the draft
    // is found under whatever key it is stored.
    const stored = () => page.evaluate(() => JSON.stringify([localStorage, sessionStorage]))
    // This is the counterpart of the check after signing out: the draft must be in storage first
    // for its absence to mean anything.
    expect(await stored()).toContain('Half a message')

    await open('/customer')
    await button('Menu').click()
    await page.getByRole('link', { name: 'Sign out' }).click()
    // On the website, the login page opens if the back end has meanwhile refused one of the page's own requests.
    await page.waitForURL(/\/en(\/login)?$/)
    // The browser's files may still contain the message for a while, because it also writes removed values there.
    expect(await stored()).not.toContain('Half a message')
    // The browser is closed before the search, so that it has finished writing to the folder.
    await browser.close()
    expect(await findPrivateWords(folder)).toEqual([])
  })
}

test('a page that was left open shows no private data when another user logs in in a second tab', async ({
  page,
  context,
}) => {
  await logIn(page, 'client')
  await page.waitForURL('**/customer')
  await page.goto('/customer/journal')
  await page.getByRole('button', { name: 'Add' }).click()
  await page.locator('[contenteditable=true]').fill('Only for Maya')

  // Pages of one context share cookies and storage, so signing out here also affects the session
  // of the first tab.
  const other = await context.newPage()
  await other.goto('/customer')
  await other.getByRole('button', { name: 'Menu' }).click()
  await other.getByRole('link', { name: 'Sign out' }).click()
  await enterCredentials(other, 'nothing')
  await expect(other.getByText('Oskar').first()).toBeVisible()

  // The test doesn't touch the first tab after the switch. It has to leave the journal, where the
  // note was typed, and show the new user by itself.
  await expect(page).toHaveURL(/\/customer$/)
  await expect(page.getByText('Oskar').first()).toBeVisible()
})

test("on the website, a link with somebody else's session doesn't change the account", async ({
  page,
  request,
  website,
}) => {
  // The `request` fixture keeps its cookies apart from those of `page`, so this login yields a
  // second user's session without logging the browser in.
  const headers = { Authorization: `Basic ${btoa('andrei@example.com:Calm-river-7')}` }
  const { SSOcookie: strangers } = await (await request.post('/Auth/login', { headers })).json()
  await page.goto(`${website}/en/login`)
  await enterCredentials(page, 'client')
  await page.waitForURL('**/customer')

  await page.goto(`${website}/en/blog?explicitAuth=${strangers}`)
  // The whole address is compared, so the session parameter must also have disappeared from it.
  await expect(page).toHaveURL(`${website}/en/blog`)
  await page.goto(`${website}/customer`)
  await expect(page.getByText('Maya').first()).toBeVisible()
})
