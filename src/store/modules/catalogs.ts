/*
 * Loads places, skills, specialists and reviews from the back end and holds them in the store,
 * except for counties and cities, which go straight to the caller. An action requests a list,
 * reshapes it where the state needs another form, and commits it. Countries, continents and the
 * countries of a continent are answered from the state while a filled list is held; skills,
 * specialists and reviews are requested again on every call.
 */
import { apiPath } from '@/core/requests/apiPath'
import { fetchCatalogsAsDDL } from '@/core/catalogs'
import { config } from '@/core/config'
import { getI18n } from '@/core/sharedInstances'
import type { CatalogEntry, SelectOption } from '@/types/catalogOption'
import type { PublicSpecialist } from '@/types/publicSpecialist'
import type { SpecialistReview } from '@/types/specialistReview'
import { get, post } from '@/core/requests/services'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

/** The skills that specialists choose from for their profiles. */
interface Skills {
  specialities: (CatalogEntry & { domainCode?: string })[]
  /** Groups of clients with whom a specialist works. */
  demographics: CatalogEntry[]
  proficiencies: CatalogEntry[]
}

/** A specialist in the back end's reply. `heading` and `description` contain JSON. */
interface SentSpecialist extends Omit<PublicSpecialist, 'fullName' | 'heading' | 'description'> {
  heading: string
  description: string
}

/**
 * A function instead of a shared constant, so that two stores never hold the same arrays.
 */
const noSkills = (): Skills => ({ specialities: [], demographics: [], proficiencies: [] })

const buildState = () => ({
  countriesByContinent: null as SelectOption<number>[] | null,
  continents: [] as SelectOption<number>[],
  ...noSkills(),
  countries: [] as CatalogEntry[],
  /** The specialists in the slider of the sign-in pages. */
  specialists: [] as PublicSpecialist[],
  /** Published reviews in the app's language. */
  reviews: [] as SpecialistReview[],
})

/** Loads the places within a larger one: a country's counties, or a county's cities. */
const placesOf = (catalog: string, filterColumn: string, filterValue: string) =>
  post<CatalogEntry[]>('PEMIX_V2', '/user/details/getFilteredDDL', { catalog, filterColumn, filterValue })

const publicAsset = (path: string) => `${config.MODULE_PATHS.PUBLIC_ASSETS}/${path}`

/**
 * Turns one entry of the reply into the form the pages use. The title brings its own trailing
 * space, so 'Dr.', 'Ana' and 'Pop' give 'Dr. Ana Pop', while an empty title gives 'Ana Pop'
 * without a leading space. `JSON.parse` throws a SyntaxError on invalid text, which ends the
 * conversion of the whole list.
 */
const toPublicSpecialist = (sent: SentSpecialist): PublicSpecialist => ({
  ...sent,
  photo: publicAsset(sent.photo),
  avatar: publicAsset(sent.avatar),
  fullName: `${sent.title ? `${sent.title} ` : ''}${sent.firstName} ${sent.lastName}`,
  heading: JSON.parse(sent.heading),
  description: JSON.parse(sent.description),
})

export function buildCatalogs() {
  const state = buildState()
  // The continent that the stored `countriesByContinent` belongs to. The list itself doesn't tell,
  // so this must change together with it.
  let heldContinent: number | undefined

  return defineModule(
    {
      state,
      getters: fieldGetters(state),
      mutations: {
        ...fieldSetters('update', state),
        // Picks the three skill lists by name, so other fields in a reply can't overwrite
        // unrelated state such as `countries`.
        updateAllSkills(state, { specialities, demographics, proficiencies }: Skills) {
          Object.assign(state, { specialities, demographics, proficiencies })
        },
      },
    },
    {
      async getCountries({ state, commit }) {
        // An empty list counts as not loaded, so an empty reply leads to a new request on the next
        // call.
        if (state.countries.length) return state.countries
        const { countryId } = await fetchCatalogsAsDDL<'Country', CatalogEntry>(['Country'])
        commit('updateCountries', countryId)
        return countryId
      },

      getCounties: (_, countryCode: string) => placesOf('County', 'country.code', countryCode),

      getCities: (_, countyCode: string) => placesOf('City', 'county.code', countyCode),

      async getContinents({ state, commit }) {
        if (state.continents.length) return state.continents
        const reply = await get<{ id: number; name: string }[]>('PEMIX_V2', '/specialist/ga/continents')
        const continents = reply.map(({ id, name }) => ({ label: name, value: id }))
        commit('updateContinents', continents)
        return continents
      },

      getCountriesByContinent({ state, fillLatest, answerFromStore }, continent: number) {
        // Both conditions are needed: a filled list may belong to another continent, and an empty
        // one is requested again.
        if (state.countriesByContinent?.length && heldContinent === continent) {
          return answerFromStore('updateCountriesByContinent', state.countriesByContinent)
        }
        // Converts { id: 5, data: 'Japan' } to { label: 'Japan', value: 5 }.
        const load = async () => {
          const path = apiPath`/specialist/ga/countriesByContinent/${continent}`
          const reply = await get<{ id: number; data: string }[]>('PEMIX_V2', path)
          return reply.map(({ id, data }) => ({ label: data, value: id }))
        }
        // The continent is noted only when its reply is accepted. Noting it before the request
        // would pass off the previous continent's countries as the new one's while the reply is
        // under way.
        return fillLatest('updateCountriesByContinent', load(), (countries) => {
          heldContinent = continent
          return countries
        })
      },

      async getAllSkills({ commit }) {
        const skills = await get<Skills>('PEMIX_V2', '/specWizard/skills')
        commit('updateAllSkills', skills)
        return skills
      },

      async getPublicSpecialists({ commit }, { length }: { length: number }) {
        const params = { qty: length }
        const reply = await get<SentSpecialist[]>('PEMIX_PUBLIC_V2', '/specialists', { params })
        // The whole list is converted before the commit runs, so one invalid entry rejects the
        // action and leaves the stored specialists as they were.
        commit('updateSpecialists', reply.map(toPublicSpecialist))
      },

      async getReviews({ commit }) {
        // The language is sent in capitals: the locale 'en' is requested as 'EN'.
        const params = { language: getI18n().locale.value.toUpperCase() }
        commit('updateReviews', await get<SpecialistReview[]>('PEMIX_PUBLIC_V2', '/reviews', { params }))
      },
    },
  )
}
