/*
 * Mounts the booking page in a real router and store, against the local back end, and returns
 * helpers that act on it as a client would. A test typically takes a path from `slotPath`, passes
 * it to `open`, then uses the returned functions. Most of those wait through `settle`, so that a
 * test reads the page after its requests are answered. The back end is shared by the tests of a
 * file and reset before each.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { Notify } from 'quasar'
import { beforeEach, vi } from 'vitest'
import { createRouter, createWebHistory, RouterView } from 'vue-router'
import { pemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import BookingPage from '@/features/booking/BookingPage.vue'
import { toTimeOption } from '@/features/booking/choice/timeOptions'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { createStore } from '@/store'
import type { AvailabilitySlot } from '@/types/slot'
import { askAs } from './askBackend'
import { useLocalBackend } from './backend'
import { mountApp } from './mountApp'
import { answerRequests } from './replies'

export const backend = useLocalBackend()
const specialists = {
  'andrei-munteanu': 2001,
  'elena-voicu': 2003,
  'mateo-ferrer': 2004,
  'oksana-melnyk': 2010,
  'adela-nistor': 2022,
  'serban-stoica': 2018,
  pemix: 3,
}
type Slug = keyof typeof specialists

beforeEach(() => {
  Element.prototype.scrollIntoView = () => {}
  // Every payment window closes at once, as if the client had closed it.
  vi.mocked(openBrowserWindow)
    .mockReset()
    .mockReturnValue({
      // The handler runs as soon as it is registered, so code that waits for the window's exit
      // continues without a real window.
      addEventListener: (name, handler) => name === 'exit' && handler({} as never),
      close() {},
    })
})

/** Returns the specialist's last appointment, followed by the free slots after it. */
export async function slotsOf(slug: Slug): Promise<AvailabilitySlot[]> {
  const reply = await askAs(backend)(`/rest/v2/public/availableSlots/${specialists[slug]}`)
  const { slots }: { slots: AvailabilitySlot[] } = await reply.json()
  // If the last match is at index 2 of 5, slots 2 to 4 remain, and index 1 of the result is the
  // first one after the appointment. Without a match, `findLastIndex` gives -1, and only the last
  // slot is returned.
  return slots.slice(slots.findLastIndex(({ id, startDate }) => id?.endsWith(`-${startDate}`)))
}
export const slotPath = async (slug: Slug = 'andrei-munteanu', index = 1) =>
  `/${slug}/slot/${(await slotsOf(slug))[index]?.startDate}`
/**
 * For example, `/pemix/slot/5` becomes `GET /rest/v2/public/bookingWizard/slot/pemix/5/details`,
 * which can serve as a key in `replies`.
 */
export const detailsOf = (path: string) =>
  `GET /rest/v2/public/bookingWizard/slot${path.replace('/slot', '')}/details`

/** Opens the booking page. `as` names a demo account, and '' is a visitor who isn't logged in. */
export async function open(path: string, { as = 'client', replies = {} as Record<string, unknown> } = {}) {
  // This must come before the store and page are created, so that they start with the token
  // already stored.
  if (as) await backend.signIn(as)
  const answer = vi.fn(backend.answer)
  const asked = answerRequests(replies, answer)
  const routes = Object.entries({
    bookingWizard: '/:specialistUrl/app/:appId/:productId?',
    bookingWizardSlot: '/:specialistUrl/slot/:slotStart/:productId?',
    bookingWizardChat: '/:specialistUrl/paidChat/:paidChatProduct/:profileId',
    bookingWizardVoucher: '/voucher/:voucherCode',
  }).map(([name, path]) => ({ name, path, component: BookingPage }))
  const router = createRouter({ history: createWebHistory(), routes })
  await router.push(path)
  const store = createStore()
  const wrapper: VueWrapper = await mountApp(RouterView, {
    router,
    store,
    plugins: [pemixRoute, pemixAnalytics],
  })
  const notices = vi.spyOn(Notify, 'create')

  /** Waits until the page has stopped sending requests. */
  async function settle() {
    // An answer can lead to another request, so one quiet round isn't enough. The count starts
    // again at 0 whenever `asked` grows, and the loop ends after five quiet rounds in a row.
    for (let quiet = 0; quiet < 5;) {
      const count = asked.length
      await Promise.all(answer.mock.results.map(({ value }) => value))
      await flushPromises()
      quiet = asked.length === count ? quiet + 1 : 0
    }
  }
  const control = (name: string) => wrapper.get(`[data-tst=${name}]`)
  const tap = (name: string) => control(name).trigger('click').then(settle)
  await settle()

  return {
    wrapper,
    router,
    store,
    settle,
    control,
    tap,
    goTo: (path: string) => router.push(path).then(settle),
    // Bodies come in the order of the requests, and an empty list means that none matched.
    sent: (ending: string) => asked.filter(({ request }) => request.endsWith(ending)).map(({ body }) => body),
    lastNotice: () => (notices.mock.lastCall?.[0] as { message?: string } | undefined)?.message,
    async press() {
      for (const box of wrapper.findAll('#booking-terms [aria-checked=false]')) await box.trigger('click')
      await tap('COMPLETE_BOOKING')
    },
    async pickTime(slot?: AvailabilitySlot) {
      // Emits the select's event directly, without opening its list of options.
      wrapper.getComponent({ name: 'QPemixSelect' }).vm.$emit('update:modelValue', toTimeOption(slot!))
      await settle()
    },
    async useCredit(index: number, amount: string) {
      await wrapper.findAll('[data-tst=USE_CREDITS]')[index]?.trigger('click')
      // The amount goes into the last field on the page, whatever `index` was.
      await wrapper.findAll('[data-tst=CREDITS_TO_USE]').at(-1)?.setValue(amount)
      await settle()
    },
  }
}
