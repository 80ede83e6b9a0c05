/*
 * Runs the history page in a real router with a local back end, and checks its table, its URL and
 * its messages. `open` signs a person in, sets the replies and mounts the page, and the tests then
 * read the shared `router`, `page` and `asked`, which each call of `open` replaces. The last test
 * mounts the heat map alone.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter, type Router } from 'vue-router'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, type Asked } from '../../../../tests/support/replies'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import QPemixSelectLegacy from '@/design-system/controls/QPemixSelectLegacy.vue'
import HeatMap from './HeatMap.vue'
import ScaleHistory from './ScaleHistory.vue'

const backend = useLocalBackend()
const history = '/api/assessment/scale/history'

let router: Router
let page: VueWrapper
let asked: Asked[]

async function open(path: string, person = 'client', replies = {}) {
  await backend.signIn(person)
  asked = answerRequests(replies, backend.answer)
  router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/tests', name: 'scaleList', component: { render: () => null } },
      { path: '/history/:slug?', name: 'scaleHistory', component: ScaleHistory },
    ],
  })
  // The route must be set before mounting, because the page reads the slug from it during setup.
  await router.push(path)
  page = await mountApp({ template: '<RouterView />' }, { router, plugins: [pemixRoute] })
  await settle()
}

/**
 * Waits for lazily imported modules, then for pending promises, and at last until no placeholder
 * or spinner is left. Without this, the tests could read a half-loaded page.
 */
async function settle() {
  await vi.dynamicImportSettled()
  await flushPromises()
  await vi.waitFor(() => expect(page.find('.q-skeleton, .q-field__append .q-spinner').exists()).toBe(false))
}

async function choose(slug: string) {
  page.getComponent(QPemixSelectLegacy).vm.$emit('update:modelValue', slug)
  await settle()
}

/**
 * Returns the texts of the table by row, with the header row first. The maximum is cut off, so "11
 * / 12" becomes "11".
 */
const rows = () =>
  page.findAll('tr').map((row) => row.findAll('th, td').map((cell) => cell.text().replace(/ \/.*/, '')))

it('shows a column for each time that a test was taken, even if it was taken twice on one day', async () => {
  await open('/history/stress')
  const [columns, pressure, ...others] = rows()
  // One cell heads the names, and the other 4 stand for one time each. Two of these have the same
  // date and must not be merged.
  expect(columns).toHaveLength(5)
  expect(columns![2]).toBe(columns![3])
  expect(pressure).toEqual(['Pressure', '11', '9', '7', '4'])
  expect(others.map(([name]) => name)).toEqual(['Worry', 'Sadness'])
})

it('loads results only after a choice, writes later choices into the URL, and follows "Back"', async () => {
  await open('/history')
  expect(asked.some(({ request }) => request.includes(history))).toBe(false)
  await choose('stress')
  // The first choice only sets the slug, so the path stays as it was.
  expect([router.currentRoute.value.path, page.get('h2').text()]).toEqual(['/history', 'Stress and worry'])
  await choose('depression')
  // From the second choice on, the route changes and the slug follows it. The 2 rows are the
  // header and a single score.
  expect([router.currentRoute.value.path, rows().length]).toEqual(['/history/depression', 2])
  await choose('stress')
  expect(rows()).toHaveLength(4)
  // Goes from "/history/stress" back to "/history/depression", so the table shrinks from 4 rows to
  // 2.
  router.back()
  await vi.waitFor(() => expect(rows()).toHaveLength(2))
})

it('offers to retry after a failure, and doesn’t say that there are no results', async () => {
  let isDown = true
  const refused = () =>
    isDown ? Response.json({ errorMessage: 'Out of order' }, { status: 500 }) : undefined
  await open('/history/depression', 'client', { [`GET ${history}/depression`]: refused })
  // The list of tests still loads and contains this one, so the failure counts as a real one and
  // not as a lack of results.
  expect(page.text()).not.toContain('There are no results')
  isDown = false
  await page.get('[role=alert] button').trigger('click')
  await settle()
  expect(rows()).toHaveLength(2)
})

// Without a slug, the empty list of tests decides. With one, it is either an empty history or a
// failed request for a test that isn't in the user's list.
it.each(['/history', '/history/depression', '/history/no-such-test'])(
  'leads users without results to the list of tests, on %s',
  async (path) => {
    await open(path, 'regular')
    expect(page.text()).toContain('There are no results')
    await page.get('.card button').trigger('click')
    await flushPromises()
    expect(router.currentRoute.value.name).toBe('scaleList')
  },
)

it('lists a campaign’s test even if the back end sends no slug for it', async () => {
  // Without a slug, the code in lower case serves as the value: "VELTORA" becomes "veltora".
  const taken = [{ id: 8, code: 'VELTORA', name: 'Your wellbeing' }]
  await open('/history', 'client', { 'GET /api/assessment/scale/all/for/user': taken })
  expect(page.getComponent(QPemixSelectLegacy).props('options')).toEqual([
    { label: 'Your wellbeing', value: 'veltora' },
  ])
})

it('shows the details of a score under the pointer, with HTML in names as plain text', async () => {
  // The only range ends at 27, so the score 14 gets a colour and 40 gets none.
  const thresholds = [{ from: 0, to: 27, name: 'All' }]
  const series = [
    {
      name: '<b>Mood</b>',
      data: [
        { x: '<i>1</i> May', y: 14 },
        { x: '2 May', y: 40 },
      ],
      thresholds,
    },
  ]
  const map = await mountApp(HeatMap, { props: { title: 'Mood', rows: series } })
  const [known, outside] = map.findAll('tbody td')
  await known!.trigger('mousemove', { clientX: 10, clientY: 10 })
  // If the names were inserted as HTML, the tags would be missing from this text. The 27 is the
  // upper end of the range.
  expect(map.get('.heat-map__tip').text()).toBe('<b>Mood</b>On <i>1</i> Mayscore 14 / 27')
  expect([known, outside].map((cell) => cell!.attributes('style'))).toEqual([
    expect.stringContaining('background'),
    undefined,
  ])
})
