/*
 * Plays through the life of appointments: rescheduling, cancelling, offering, rating, tagging and
 * starting one at once, and also the calendar in two languages and screen sizes. In the tests with
 * two users, each has a page of their own, and what one does must show up on the other's page. The
 * steps of a test build on each other, so their order matters. The small helpers find cards by
 * their title and buttons within the open dialog.
 */
import type { Page } from '@playwright/test'
import { giveStars } from './booking/steps'
import { chooseEntry, expect, failNext, logIn, sidewaysOverflow } from './support'
import { arrive, test } from './twoUsers'

/**
 * The search is limited to the dialog, because a card behind it can have a button of the same
 * name, such as "Reschedule". Without `exact`, "Save" would also match "Save changes".
 */
const button = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true })
const card = (page: Page, title: string) => page.getByRole('article').filter({ hasText: title })
const startDay = (page: Page) => page.getByTestId('APP_START_DATETIME').locator('input').first()

async function choose(page: Page, title: string, entry: string) {
  await card(page, title).getByRole('button', { name: 'Actions' }).click()
  await chooseEntry(page, entry)
}

async function chooseMaya(page: Page) {
  await page.locator('.q-select', { hasText: 'Select existing customer' }).click()
  await page.getByRole('option', { name: 'Maya Lindqvist' }).click()
}

/**
 * Closing the notice also keeps it from being mistaken for a later one.
 */
async function confirm(page: Page, notice: string) {
  await button(page, 'OK').click()
  await page.getByRole('alert').filter({ hasText: notice }).getByRole('button', { name: 'Close' }).click()
}

/** Moves the start in the editor by some days. Returns the new day as the list shows it. */
async function postpone(page: Page, days: number): Promise<string> {
  // The field holds day, month and year. `Date` carries surplus days over: 28/01/2025 plus 6
  // becomes 34 January, which is 3 February, and the result is "03-02-2025".
  const [day, month, year] = (await startDay(page).inputValue()).split('/').map(Number)
  const later = new Date(year!, month! - 1, day! + days)
  await startDay(page).click()
  // A smaller day number means that the month has changed, as with 3 after 28. This only holds for
  // fewer than 28 days; the callers use at most 8.
  if (later.getDate() < day!) await page.getByRole('button', { name: 'Next month' }).click()
  // While the calendar changes months, both can be on the page. Waiting for a single one keeps the
  // click from hitting the old month.
  await expect(page.locator('.q-date__calendar-days')).toHaveCount(1)
  // `exact` keeps "3" from also matching "13" or "30".
  await page.locator('.q-date__calendar-item--in').getByText(String(later.getDate()), { exact: true }).click()
  return later.toLocaleDateString('en-GB').replaceAll('/', '-')
}

test('a specialist and a client reschedule an appointment, the specialist cancels it and offers another one', async ({
  page: specialist,
  other: client,
}) => {
  await Promise.all([
    arrive(specialist, 'specialist', '/provider/appointments'),
    arrive(client, 'client', '/customer/appointments'),
  ])

  // The roles are swapped in the second round, so both users propose a time once and approve one
  // once.
  for (const [mover, answerer, days] of [
    [specialist, client, 6],
    [client, specialist, 1],
  ] as const) {
    await choose(mover, 'Follow-up', 'Reschedule')
    // The first press comes before the date is changed, and must only ask for another time. The
    // second press, after `postpone`, sends the proposal.
    await button(mover, 'Reschedule').click()
    await expect(mover.getByText('Select another date and time to reschedule')).toBeVisible()
    const day = await postpone(mover, days)
    await button(mover, 'Reschedule').click()
    await confirm(mover, 'Reschedule proposal succeeded')

    await card(answerer, 'Follow-up').getByRole('button', { name: 'Reschedule' }).click()
    await chooseEntry(answerer, 'Approve')
    await confirm(answerer, 'new time approved')
    // The new day must be followed by the status on the mover's own page, which isn't reloaded.
    await expect(card(mover, 'Follow-up')).toContainText(new RegExp(`${day}.*BOOKED`))
  }

  await choose(specialist, 'Follow-up', 'Cancel Booking')
  await specialist.getByLabel('Cancel reason').fill('Flu & fever')
  await button(specialist, 'Cancel appointment').click()
  await confirm(specialist, 'has been canceled')
  await expect(card(client, 'Follow-up')).toContainText('CANCELED')

  await specialist.getByRole('button', { name: 'Add', exact: true }).click()
  await specialist.getByLabel('Title').fill('Just for you')
  await postpone(specialist, 8)
  // A private meeting needs a customer. Saving without one must fail and keep the editor open for
  // the next steps.
  await specialist.getByRole('switch', { name: 'Private meeting' }).click()
  await button(specialist, 'Save changes').click()
  const objection = specialist.getByRole('alert').filter({ hasText: 'Choose a customer' })
  // The notice must end up near the top of the screen. Polling covers the time before it appears,
  // when there is no box, and any movement.
  await expect.poll(async () => (await objection.boundingBox())?.y).toBeLessThan(100)
  await chooseMaya(specialist)
  // The first valid save fails on purpose. The form must keep its entries, because the test saves
  // again without filling them in.
  await failNext(specialist, '/rest/v2/appointment/action/addUpdate')
  await button(specialist, 'Save changes').click()
  await expect(specialist.getByText('Server error. Please try again!')).toBeVisible()
  // A double click must create only one appointment. With two, `card` would match two articles and
  // the next check would fail.
  await button(specialist, 'Save changes').dblclick()
  await expect(card(specialist, 'Just for you')).toContainText('Maya Lindqvist')

  await card(client, 'Just for you').getByRole('button', { name: 'Book' }).click()
  await expect(client).toHaveURL(/\/booking\/andrei-munteanu\/app\//)
})

const english = { views: ['Week', 'Day', 'Month'], details: 'Appointment details', add: 'Add appointment' }
const romanian = {
  views: ['Săptămână', 'Zi', 'Lună'],
  details: 'Detaliile programării',
  add: 'Adăugați o programare',
}

// The second time zone is west of Greenwich. There, a date that is parsed as UTC turns into the day before.
for (const [width, language, words, timezoneId] of [
  [390, 'ro', romanian, 'Europe/Bucharest'],
  [1440, 'en', english, 'America/Los_Angeles'],
] as const) {
  test.describe(`the calendar at ${width} px in "${language}"`, () => {
    // 390 px gives a touch screen and 1440 px a mouse. `tap` only works if `hasTouch` is set.
    const hasTouch = width < 768
    test.use({ viewport: { width, height: 900 }, hasTouch, timezoneId })

    test('shows a week, a day and a month, and opens an appointment and the form for a new one', async ({
      page,
    }) => {
      await logIn(page, 'specialist')
      await page.waitForURL(/\/provider$/)
      const SSOcookie = await page.evaluate(() => localStorage.SSOcookie)
      await page.request.post('/rest/v2/client/saveLanguage', { data: language, headers: { SSOcookie } })
      await page.goto('/provider/appointments/calendar')
      const press = hasTouch ? 'tap' : 'click'
      // On the touch screen the name includes the client in every view. With a mouse, the test
      // requires this only in the day view.
      const event = page.getByRole('button', {
        name: hasTouch ? /\d\d:\d\d.*Maya Lindqvist, Weekly session/ : /\d\d:\d\d.*Weekly session/,
      })

      for (const view of words.views) {
        await page.locator('.calendar').getByText(view, { exact: true })[press]()
        await expect(event).toBeVisible()
        if (view === 'Day') await expect(event).toHaveAccessibleName(/Maya Lindqvist/)
        expect(await sidewaysOverflow(page)).toBe(0)
      }
      // The loop ends with the month view, whose first column must be Monday in both languages.
      await expect(page.getByRole('columnheader').first()).toHaveText(/(Mon|lun\.) *$/)

      await event[press]()
      await expect(
        page.getByRole('dialog', { name: words.details }).getByRole('textbox').first(),
      ).toHaveValue('Weekly session')
      await page.locator('.pemix-modal__header button')[press]()
      await expect(page.getByRole('dialog')).toHaveCount(0)

      await page.locator('.calendar__toolbar-start button').nth(1)[press]()
      // The form must open on the same day. If "2025-03-20" were parsed as UTC, it would be 19
      // March, 17:00, in Los Angeles.
      await page.locator('[role=cell][data-date$="-20"]')[press]()
      await expect(page.getByRole('dialog', { name: words.add })).toBeAttached()
      await expect(startDay(page)).toHaveValue(/^20\//)
    })
  })
}

test('a client rates a session, and the specialist tags it and starts an instant session', async ({
  page: specialist,
  other: client,
}) => {
  await Promise.all([
    arrive(specialist, 'specialist', '/provider/appointments'),
    arrive(client, 'client', '/customer/appointments/list?review=sleep-review'),
  ])

  // The average of 5, 4, 5 and 4 is 18 / 4 = 4.5, the rating expected below.
  await giveStars(client, [5, 4, 5, 4])
  await client.getByRole('textbox', { name: 'Add a review' }).fill('I sleep again.')
  await button(client, 'Save').click()
  await expect(client.getByRole('img', { name: '4.5 / 5' })).toBeVisible()
  await client.goto('/customer/a/andrei-munteanu')
  await expect(card(client, 'I sleep again.')).toContainText('Maya')

  const intensity = specialist.getByRole('slider', { name: 'Psychiatry' })
  await choose(specialist, 'Sleep review', 'Tag Appointment')
  // The click lands in the middle of the slider, which gives 5. The dialog is then opened again to
  // show that the value was saved.
  await intensity.click()
  await button(specialist, 'Save').click()
  await expect(specialist.getByRole('dialog')).toHaveCount(0)
  await choose(specialist, 'Sleep review', 'Tag Appointment')
  await expect(intensity).toHaveAttribute('aria-valuenow', '5')

  await specialist.goto('/provider')
  await specialist.getByRole('button', { name: 'Instant Session' }).click()
  await chooseMaya(specialist)
  await button(specialist, 'Start').click()
  await specialist.waitForURL(/provider-videoconference\?idApp=/)
  await client.locator('.JOIN_NOTIFICATION').getByRole('button', { name: 'Join' }).click()
  // Both addresses must have the same query, which includes `idApp`, so both users are in the same
  // session.
  await expect(client).toHaveURL(`/customer-videoconference${new URL(specialist.url()).search}`)
})
