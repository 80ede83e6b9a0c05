import { expect, it, vi } from 'vitest'
import { openWindow } from '@/core/navigation/navigation'
import { mountApp } from '../../../tests/support/mountApp'
import DownloadPemixApps from './banners/DownloadPemixApps.vue'
import Hello from './banners/Hello.vue'
import CampaignsVouchers from './campaigns/CampaignsVouchers.vue'

vi.mock('@/core/navigation/navigation', async (original) => ({ ...(await original()), openWindow: vi.fn() }))

it('greets by name, as text', async () => {
  const hello = await mountApp(Hello, { props: { userName: '<b>Ana</b>', greeting: '' } })
  expect(hello.get('h2').text()).toBe('Hello, <b>Ana</b> 👋!')
})

it('opens each download in a new window', async () => {
  const panel = await mountApp(DownloadPemixApps)
  for (const button of panel.findAll('button').slice(1)) await button.trigger('click')
  expect(vi.mocked(openWindow).mock.calls.map(([address]) => address.split('?')[1])).toEqual([
    'id=ro.pemix.app',
    'os=win32',
    'os=mac',
  ])
})

const destinationUrl = '/ro/vouchers-shop'
it.each([
  [{ voucherValue: 0, destinationUrl }, 'Book now'],
  [{ voucherCode: 'A1', voucherValue: 50, destinationUrl }, 'A1 Value of 50 RON Use voucher'],
  [{ id: 'ZARBO_VELTORA', voucherCode: 'A1', destinationUrl }, 'A1 Learn more'],
  [{ expirationDate: '2020-01-31' }, 'Expires on 31.01.2020'],
])('a single campaign %j shows "%s" and no dots', async (campaign, shown) => {
  const campaigns = [{ id: 'one', description: '', imageUrl: '/a', imageUrlMobile: '/b', ...campaign }]
  const carousel = await mountApp(CampaignsVouchers, { props: { campaigns } })
  const texts = carousel.findAll('strong, .campaign-card__facts > span, .q-btn').map((part) => part.text())
  expect(texts.join(' ')).toBe(shown)
})
