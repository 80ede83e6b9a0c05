import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import type { ProfileTab } from '@/features/profileTabs'
import { loadMaps, type MapsService } from '@/plugins/maps'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { officeFields, officeOf, positionText } from './office'
import ProfessionalData from './ProfessionalData.vue'
import { faultOf } from './professionalRules'

vi.mock('@/plugins/maps')
const { answer, signIn } = useLocalBackend()

it.each([
  [44.428560534102445, 26.147002279758453, `44°25'42.8"N 26°08'49.2"E`],
  [-33.5, -70.05, `33°30'00.0"S 70°03'00.0"W`],
  [9.999999, 0, `10°00'00.0"N 0°00'00.0"E`],
])('writes the latitude %f and the longitude %f as %s', (lat, lng, text) =>
  expect(positionText({ lat, lng })).toBe(text),
)

it.each([undefined, 'not JSON', 'null', '{"zoom":12,"lat":0,"lng":26}'])(
  'treats the stored map position %s as missing',
  (officeMapMarker) =>
    expect(officeFields(officeOf({ officeMapMarker })).officeMapMarker).toBe('{"city":"","countryCode":""}'),
)

it.each([
  [{ facebookLink: 'https://www.facebook.com/ana', linkedInLink: '' }, undefined],
  [{ facebookLink: 'https://FACEBOOK.COM/ana' }, 'generic.facebookInvalid'],
  [{ facebookLink: 'https://example.com/facebook.com' }, 'generic.facebookInvalid'],
  [{ linkedInLink: 'linkedin.com/in/ana', domainCode: '' }, 'generic.linkedInInvalid'],
  [{ twitterLink: 'https://x.com/ana' }, 'generic.twitterInvalid'],
  [{ mainSpeciality: '' }, 'generic.alertCompleteAllMandatory'],
])('finds the error in a record with %o: %s', (fields, fault) =>
  expect(faultOf({ domainCode: 'PSIHO', mainSpeciality: 'ANXIETY', ...fields })).toBe(fault),
)

const stored = {
  domainCode: 'PSIHO',
  mainSpeciality: 'ANXIETY',
  unknownField: 7,
  officeAddress: 'Strada Lungă 1, floor 2',
  officeMapMarker: '{"zoom":12,"lat":45,"lng":25,"city":"Old","countryCode":"RO"}',
}

async function open() {
  await signIn('specialist')
  const asked = answerRequests({ 'GET /rest/v2/specWizard/professional': stored }, answer)
  const tab = await mountApp(ProfessionalData)
  async function saved() {
    await flushPromises()
    await (tab.vm as unknown as ProfileTab).save()
    return asked.at(-1)?.body
  }
  return { tab, saved }
}

it('keeps the stored office if the map can’t load', async () => {
  vi.mocked(loadMaps).mockRejectedValue(new Error('offline'))
  const { tab, saved } = await open()
  await vi.waitFor(() => expect(tab.text()).toContain('Retry'))
  expect(await saved()).toMatchObject({ ...stored, officeCity: 'Old' })
})

it('keeps the stored address when the map opens, and ignores a late address for an earlier position', async () => {
  const questions: ((reply: unknown) => void)[] = []
  let onTap: (event: unknown) => void
  const fake = (members: object) =>
    function () {
      return members
    }
  vi.mocked(loadMaps).mockResolvedValue({
    Map: fake({ getZoom: () => 13, addListener: (_: string, listener: typeof onTap) => (onTap = listener) }),
    Marker: fake({ setMap() {} }),
    Autocomplete: fake({ bindTo() {}, addListener() {} }),
    Geocoder: fake({ geocode: () => new Promise((resolve) => questions.push(resolve)) }),
  } as unknown as MapsService)
  const found = (city: string) => ({
    results: [
      {
        formatted_address: `A street in ${city}`,
        address_components: [{ types: ['locality'], long_name: city }],
      },
    ],
  })

  const { saved } = await open()
  await vi.waitFor(() => expect(questions).toHaveLength(1))
  questions[0]!(found('Brașov'))
  expect(await saved()).toMatchObject({ officeAddress: stored.officeAddress, officeCity: 'Brașov' })

  for (const lat of [46, 47]) onTap!({ latLng: { toJSON: () => ({ lat, lng: 27 }) } })
  questions[2]!(found('Iași'))
  await flushPromises()
  questions[1]!(found('Bacău'))
  expect(await saved()).toMatchObject({
    officeAddress: 'A street in Iași',
    officeMapMarker: '{"zoom":13,"lat":47,"lng":27,"city":"Iași","countryCode":""}',
  })
})
