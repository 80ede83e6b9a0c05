/*
 * Mounts the weekly schedule with prepared replies and checks what it marks as wrong, what it
 * emits and what it sends. `open` does the common work: it sets up the replies and the route,
 * mounts the tab, and returns helpers that press buttons, save, and read the error marks and
 * request bodies. The data is in UTC while the rules compare local times, so the tests fix the
 * time zone.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import QPemixDatetime from '@/design-system/controls/QPemixDatetime.vue'
import QPemixSelect from '@/design-system/controls/QPemixSelect.vue'
import type { ProfileTab } from '@/features/profileTabs'
import type { AvailabilityRange } from '@/types/practice'
import WeeklyAvailability from './WeeklyAvailability.vue'

// Istanbul is three hours ahead of UTC all year.
beforeEach(() => void vi.stubEnv('TZ', 'Europe/Istanbul'))

const path = '/rest/v2/specWizard/availability'
/**
 * A valid range, which is 09:00 to 12:00 in Istanbul. Its price is exactly the minimum for RON, so
 * 90 is already too low.
 */
const sound = { from: '06:00', to: '09:00', currency: 'RON', price: 100, billingLegal: 1, serviceType: 'FFS' }
const legal = (id: number) => ({ id, name: 'Practice', serviceTypes: [{ code: 'FFS', name: 'generic.ok' }] })

/**
 * Each given range replaces only some fields of `sound`. The field `unknown` must come back in a
 * save as it was loaded.
 */
const weekOf = (ranges: Partial<AvailabilityRange>[], checked = true) => ({
  unknown: 'stays',
  meetingType: 'Online',
  meetingDuration: 50,
  weekdays: [{ code: 'TUESDAY', checked, range: ranges.map((range) => ({ ...sound, ...range })) }],
  outOfOffice: [] as unknown[],
})

async function open(week: unknown, { props = {}, replies = {} } = {}) {
  const asked = answerRequests({
    'GET /rest/v2/provider/settings/currencies': [
      { code: 'RON', name: 'RON', minValue: 100 },
      { code: 'EUR', name: 'EUR', minValue: 25 },
    ],
    'GET /rest/v2/specialist/billingLegals': [legal(1), legal(2)],
    '*': () => week,
    ...replies,
  })
  const routes = [{ path: '/:specialistId?', component: { render: () => null } }]
  const router = createRouter({ history: createMemoryHistory(), routes })
  // The route must be in place before the tab is mounted, because `useAvailability` reads the id
  // from the URL once, during setup.
  await router.push('externalEdit' in props ? '/u-7' : '/')
  const tab = await mountApp(WeeklyAvailability, { props, router })
  return {
    tab,
    asked,
    marks: () => tab.findAll('.q-field--error [role=alert]').map((mark) => mark.text()),
    // Requests without a body, such as the loads, drop out here, which leaves what was saved.
    sent: () => asked.flatMap(({ body }) => body ?? []),
    async press(text: string) {
      const button = tab.findAll('button').find((button) => button.text() === text)
      await button!.trigger('click').then(flushPromises)
    },
    async save() {
      await (tab.vm as unknown as ProfileTab).save()
      await flushPromises()
    },
  }
}

const disorder = ['Start hour invalid', 'End hour invalid']

// Local time decides. 22:00 to 02:00 in UTC is 01:00 to 05:00, which is in order, but 20:00 to
// 21:30 is 23:00 to 00:30, so the end comes first. Equal times are refused too. CHF isn't in the
// list of currencies, so the fallback minimum of 50 applies. A price of 0 is also below the
// minimum, but `Mandatory` is set later and replaces that message.
it.each<[string, Partial<AvailabilityRange>[], string[]]>([
  ['01:00 to 05:00, over midnight in UTC', [{ from: '22:00', to: '02:00' }], []],
  ['22:00 to 23:59', [{ from: '19:00', to: '20:59' }], []],
  ['23:00 to 00:30', [{ from: '20:00', to: '21:30' }], disorder],
  ['no time at all', [{ to: '06:00' }], disorder],
  ['30 EUR', [{ currency: 'EUR', price: 30 }], []],
  ['a currency without a known minimum', [{ currency: 'CHF', price: 49 }], ['Minimal price is 50']],
  ['a free range', [{ isFree: true, currency: '', price: 0 }], []],
  [
    'a fault in each range',
    [{ price: 90 }, { price: 0 }, { to: '05:00' }],
    ['Minimal price is 100', 'Mandatory', ...disorder],
  ],
])('checks %s', async (_, ranges, marks) => {
  const page = await open(weekOf(ranges))
  await page.save()
  expect(page.marks()).toEqual(marks)
  expect(page.tab.emitted()).toHaveProperty(marks.length ? 'validationError' : 'saved')
  expect(page.sent()).toHaveLength(marks.length ? 0 : 1)
})

it('saves the whole week, even with an invalid time on a day that isn’t ticked, and adds an unticked absence for today', async () => {
  // On a ticked day, this range would fail for both its price and its end. The rules skip the
  // ranges of other days.
  const week = weekOf([{ price: 1, to: '01:00' }], false)
  const page = await open(week, { props: { specialistId: 7 } })
  await page.save()
  const range = { from: new Date().setHours(0, 0, 0, 0), to: new Date().setHours(23, 59, 59, 999) }
  expect(page.sent()).toEqual([{ ...week, outOfOffice: [{ checked: false, range }] }])
  // Collects the requests that lack the id, so an empty array means that all of them carry it.
  expect(page.asked.filter(({ request }) => !request.endsWith('?specialistID=7'))).toEqual([])
})

it('shows a new range, which may be off the screen, and moves the focus there', async () => {
  const scroll = vi.fn()
  // `mock.contexts` records the element on which the method was called.
  Element.prototype.scrollIntoView = scroll
  const { tab, press } = await open(weekOf([{}]))
  await press('Add another availability')
  const added = tab.get('[aria-label="2 / 2"]').element
  expect(scroll.mock.contexts).toEqual([added])
  expect(added.contains(document.activeElement)).toBe(true)
})

it('deletes one range, and keeps those below it', async () => {
  const page = await open(weekOf([{}, { price: 200 }, { price: 300 }]))
  // `press` takes the first button with this text. It belongs to the second range, as the
  // remaining prices show.
  await page.press('Delete')
  await page.save()
  expect(page.sent()).toMatchObject([{ weekdays: [{ range: [{ price: 100 }, { price: 300 }] }] }])
})

it('requires a new choice of service when the billing entity changes', async () => {
  const page = await open(weekOf([{}]))
  // Both entities offer the service FFS, yet the change clears the chosen service.
  await page.tab.getComponent(QPemixSelect).setValue(2)
  await flushPromises()
  expect(page.marks()).toEqual(['Mandatory'])
})

it('makes an absence that is over one for today when it is ticked, and leaves all others as they are', async () => {
  const over = { from: 5, to: 6 }
  const later = { from: 5, to: Date.now() + 86_400_000 }
  // The first absence is over but stays unticked, so it keeps its dates. The second is over and
  // gets ticked, so it moves to today. The third ends a day from now, so ticking it changes no
  // dates.
  const outOfOffice = [over, over, later].map((range) => ({ checked: false, range }))
  const page = await open({ ...weekOf([{}]), outOfOffice })
  for (const box of page.tab.findAll('[aria-label="Out of office"][role=checkbox]').slice(1))
    await box.trigger('click')
  await page.save()
  const today = { from: new Date().setHours(0, 0, 0, 0), to: new Date().setHours(23, 59, 59, 999) }
  expect(page.sent()).toMatchObject([
    {
      outOfOffice: [
        { checked: false, range: over },
        { checked: true, range: today },
        { checked: true, range: later },
      ],
    },
  ])
})

it('refuses an absence that ends when it starts, and opens the tab with the absences', async () => {
  // The end must be later than the start, so 5 to 5 fails.
  const page = await open({ ...weekOf([{}]), outOfOffice: [{ checked: true, range: { from: 5, to: 5 } }] })
  await page.save()
  expect(page.sent()).toEqual([])
  expect(page.marks()).toContain('End date invalid')
  expect(page.tab.get('[data-tst=TAB_OUT_OF_OFFICE]').attributes('aria-selected')).toBe('true')
})

it('if an absence starts after its end, shows an error only when the user changes the end or saves', async () => {
  const day = 86_400_000
  const absence = { checked: true, range: { from: day, to: 2 * day } }
  const page = await open({ ...weekOf([{}]), outOfOffice: [absence] })
  const [from, to] = page.tab.findAllComponents(QPemixDatetime)
  // The start is now on day 5 and the end on day 2, still without an error. Moving the end to day
  // 4 brings one up, and day 6 clears it.
  await from!.setValue(new Date(5 * day))
  expect(page.marks()).toEqual([])
  await to!.setValue(new Date(4 * day))
  expect(page.marks()).toContain('End date invalid')
  await to!.setValue(new Date(6 * day))
  expect(page.marks()).toEqual([])

  await from!.setValue(new Date(7 * day))
  await page.save()
  expect(page.marks()).toContain('End date invalid')
})

it('saves nothing after a failed load', async () => {
  const page = await open(weekOf([{}]), { replies: { [`GET ${path}`]: new Error() } })
  await page.save()
  expect(page.tab.text()).toContain('Retry')
  expect(page.sent()).toEqual([])
})

it('a clinic saves the availability of the specialist in the URL with the tab’s own button, and "saved" isn’t emitted', async () => {
  const page = await open(weekOf([{}]), { props: { externalEdit: true } })
  // The tab's own save button is the last one in it.
  await page.tab.findAll('button').at(-1)?.trigger('click')
  await flushPromises()
  const requests = page.asked.map(({ request }) => request)
  expect(requests).toContain('GET /rest/v2/specialist/billingLegals?specialistUUID=u-7')
  expect(requests.at(-1)).toBe('POST /rest/v2/corporateSpecialist/availability/u-7')
  expect(page.tab.emitted('saved')).toBeUndefined()
})
