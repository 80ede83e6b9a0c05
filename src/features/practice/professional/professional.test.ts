/*
 * Tests the professional tab at two levels. The first three tables check pure functions: the text
 * of a position, the reading of a stored map position and the rules for links and mandatory
 * fields. The other tests mount the whole tab, with `loadMaps` replaced, and compare the body of
 * the last request after a save. They keep the map service's replies open in `questions`, numbered
 * in the order of asking, so that each test decides which reply arrives first, late or not at all.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import type { ProfileTab } from '@/features/profileTabs'
import { loadMaps, type MapsService } from '@/plugins/maps'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import AddressField from './AddressField.vue'
import { officeFields, officeOf, positionText } from './office'
import ProfessionalData from './ProfessionalData.vue'
import { faultOf } from './professionalRules'

// Vitest moves this call above the imports, so the tab already gets the mocked `loadMaps`. Each
// test that mounts the tab sets its result before calling `open`.
vi.mock('@/plugins/maps')
const { answer, signIn } = useLocalBackend()

// The sign only selects the letter, and 0 counts as N or E. The third row checks the carry:
// 9.999999° is 9°59'59.9964", whose seconds round to 60.0, so the text must become 10°00'00.0" and
// not 9°59'60.0".
it.each([
  [44.428560534102445, 26.147002279758453, `44°25'42.8"N 26°08'49.2"E`],
  [-33.5, -70.05, `33°30'00.0"S 70°03'00.0"W`],
  [9.999999, 0, `10°00'00.0"N 0°00'00.0"E`],
])('writes the latitude %f and the longitude %f as %s', (lat, lng, text) =>
  expect(positionText({ lat, lng })).toBe(text),
)

// `undefined`, broken JSON, a JSON `null` and a latitude of 0 all give the same empty marker. In
// the last row the zoom and the longitude of 26 are dropped too.
it.each([undefined, 'not JSON', 'null', '{"zoom":12,"lat":0,"lng":26}'])(
  'treats the stored map position %s as missing',
  (officeMapMarker) =>
    expect(officeFields(officeOf({ officeMapMarker })).officeMapMarker).toBe('{"city":"","countryCode":""}'),
)

// Upper case fails because `includes` compares the link as typed, although `URL` would lower the
// host name. The third link contains the domain only in its path. The fourth has no scheme, and
// also shows the order of the checks: the link's fault is returned before that of the empty
// `domainCode`.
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

/**
 * `unknownField` stands for data that the tab has no input for: it must come back unchanged in the
 * saved record. The marker is a JSON string, and the expected `officeCity` is read from inside it.
 */
const stored = {
  domainCode: 'PSIHO',
  mainSpeciality: 'ANXIETY',
  unknownField: 7,
  officeAddress: 'Strada Lungă 1, floor 2',
  officeMapMarker: '{"zoom":12,"lat":45,"lng":25,"city":"Old","countryCode":"RO"}',
}

async function open(record = stored) {
  await signIn('specialist')
  const asked = answerRequests({ 'GET /rest/v2/specWizard/professional': record }, answer)
  const tab = await mountApp(ProfessionalData)
  // Lets pending replies and rendering finish, then saves as the surrounding page would, and
  // returns the body of the latest request.
  async function saved() {
    await flushPromises()
    await (tab.vm as unknown as ProfileTab).save()
    return asked.at(-1)?.body
  }
  return { tab, saved }
}

it('if the map can’t load, keeps the stored office until its address is deleted', async () => {
  vi.mocked(loadMaps).mockRejectedValue(new Error('offline'))
  const { tab, saved } = await open()
  await vi.waitFor(() => expect(tab.text()).toContain('Retry'))
  expect(await saved()).toMatchObject({ ...stored, officeCity: 'Old' })

  // Emptying the field by typing makes `shown` drop the position, the city and the country, even
  // without a map.
  await tab.getComponent(AddressField).get('input').setValue('')
  const noOffice = { officeAddress: '', officeMapMarker: '{"city":"","countryCode":""}', officeCity: '' }
  expect(await saved()).toMatchObject(noOffice)
  // The save above has copied the emptied office over the old one, so a new address mustn't bring
  // back the old position or city.
  await tab.getComponent(AddressField).get('input').setValue('Strada Nouă 5')
  expect(await saved()).toMatchObject({ ...noOffice, officeAddress: 'Strada Nouă 5' })
})

/**
 * Must return a regular function, because the map classes are called with `new`, which throws for
 * an arrow function. The object it returns takes the place of the new instance.
 */
const fake = (members: object) =>
  function () {
    return members
  }

it.each([stored.officeAddress, ''])(
  'keeps the stored address "%s" when the map opens, and ignores a late address for an earlier position',
  async (officeAddress) => {
    // Holds one `resolve` for each position looked up: 0 for the stored office, 1 and 2 for the
    // taps at latitudes 46 and 47, and 3 for the tap at 48.
    const questions: ((reply: unknown) => void)[] = []
    let onTap: (event: unknown) => void
    vi.mocked(loadMaps).mockResolvedValue({
      Map: fake({
        getZoom: () => 13,
        addListener: (_: string, listener: typeof onTap) => (onTap = listener),
      }),
      Marker: fake({ setMap() {} }),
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

    const { tab, saved } = await open({ ...stored, officeAddress })
    const noteInput = vi.fn()
    tab.element.addEventListener('input', noteInput)
    await vi.waitFor(() => expect(questions).toHaveLength(1))
    // The lookup on opening may fill in the city but not the address, even if that is empty, and
    // it must not count as an unsaved change.
    questions[0]!(found('Brașov'))
    expect(await saved()).toMatchObject({ officeAddress, officeCity: 'Brașov' })
    expect(noteInput).not.toHaveBeenCalled()

    for (const lat of [46, 47]) onTap!({ latLng: { toJSON: () => ({ lat, lng: 27 }) } })
    expect(noteInput, 'the page must ask before the new position is lost').toHaveBeenCalled()
    // The reply for latitude 47 comes before the one for 46. Since 47 was tapped last, "Bacău"
    // must be ignored when it arrives afterwards.
    questions[2]!(found('Iași'))
    await flushPromises()
    questions[1]!(found('Bacău'))
    expect(await saved()).toMatchObject({
      officeAddress: 'A street in Iași',
      officeMapMarker: '{"zoom":13,"lat":47,"lng":27,"city":"Iași","countryCode":""}',
    })

    // An emptied address hides the position only until the next tap, which resets `hasTyped`. So
    // latitude 48 is saved although no address is found for it.
    await tab.getComponent(AddressField).get('input').setValue('')
    onTap!({ latLng: { toJSON: () => ({ lat: 48, lng: 27 }) } })
    questions[3]!({ results: [] })
    expect(await saved()).toMatchObject({ officeMapMarker: expect.stringContaining('"lat":48') })
  },
)

it('suggests addresses for the last text only, saves the position of the chosen one, and survives failures of the map service', async () => {
  // Suggestions and place details share this list: 0 to 2 are for "Ho", "Hor" and "Hore", 3 is the
  // place chosen first, 4 the text with the floor, 5 and 6 the second choice, 7 and 8 the third.
  const questions: { resolve(reply: unknown): void; reject(error: Error): void }[] = []
  const ask = () => new Promise((resolve, reject) => questions.push({ resolve, reject }))
  const geocode = vi.fn(async () => ({ results: [] }))
  vi.mocked(loadMaps).mockResolvedValue({
    Map: fake({ getZoom: () => 13, getBounds() {}, addListener() {}, panTo() {}, setZoom() {} }),
    Marker: fake({ setMap() {} }),
    Geocoder: fake({ geocode }),
    AutocompleteSessionToken: fake({}),
    AutocompleteSuggestion: { fetchAutocompleteSuggestions: ask },
  } as unknown as MapsService)
  const suggest = async (place: number, text: string) => {
    const placePrediction = { placeId: text, text: { text }, toPlace: () => ({ fetchFields: ask }) }
    questions[place]!.resolve({ suggestions: [{ placePrediction }] })
    await flushPromises()
  }
  const offered = () => [...document.querySelectorAll('[role=option]')].map((option) => option.textContent)

  const { tab, saved } = await open()
  // The position is looked up only after the map is drawn. Text typed before that would ask for no
  // suggestions, and the numbering of `questions` would shift.
  await vi.waitFor(() => expect(geocode).toHaveBeenCalled())
  const field = tab.getComponent(AddressField).get('input')
  for (const text of ['Ho', 'Hor', 'Hore']) await field.setValue(text)
  await suggest(1, 'Strada Horia 5')
  expect(offered()).toEqual([])
  await suggest(2, 'Strada Horea 31')
  await suggest(0, 'Hotel')
  expect(offered()).toEqual(['Strada Horea 31'])

  await field.trigger('keydown', { key: 'ArrowDown' })
  await field.trigger('keydown', { key: 'Enter' })
  // The chosen text is put in the field before its place is asked for, so it's saved even if that
  // request fails.
  questions[3]!.reject(new Error('offline'))
  expect(await saved()).toMatchObject({ officeAddress: 'Strada Horea 31' })

  await field.setValue('Strada Horea 31, floor 2')
  questions[4]!.reject(new Error('offline'))
  expect(await saved()).toMatchObject({ officeAddress: 'Strada Horea 31, floor 2' })
  expect(offered()).toEqual([])

  // Uses two questions: `place` for the suggestions, and the next number for the details of the
  // chosen address.
  const chooseNew = async (place: number, text: string) => {
    await field.setValue(text)
    await suggest(place, text)
    await field.trigger('keydown', { key: 'ArrowDown' })
    await field.trigger('keydown', { key: 'Enter' })
  }
  await chooseNew(5, 'Strada Memo 2')
  const save = saved()
  await flushPromises()
  // Arrives only after the save has begun. The place has no `formattedAddress`, so the chosen text
  // stays.
  questions[6]!.resolve({ place: { location: { toJSON: () => ({ lat: 46, lng: 23 }) } } })
  expect(await save, 'waits for the position').toMatchObject({
    officeAddress: 'Strada Memo 2',
    officeMapMarker: expect.stringContaining('"lat":46'),
  })

  await chooseNew(7, 'Strada Plopilor 8')
  // Fake timers must be on before the save starts, so that its limit of five seconds is one of
  // them. Question 8 is never answered, and only the limit ends the wait.
  vi.useFakeTimers()
  const lateSave = saved()
  await vi.advanceTimersByTimeAsync(5000)
  vi.useRealTimers()
  expect(await lateSave, 'doesn’t wait for ever').toMatchObject({ officeAddress: 'Strada Plopilor 8' })
})
