import type { NewTerms } from '@/types/user'
import { get, post } from '@/core/requests/services'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

interface TermsKey {
  langCode: string
  /** Which terms to load, such as "CLIENT". */
  type: string
}

const buildState = () => ({
  /** The texts of the terms, by language and type. */
  termsAndConditions: {} as Record<string, Record<string, string>>,
  newSpecialistTerms: null as NewTerms | null,
})

const hasFields = (record?: object | null): record is object => !!record && Object.keys(record).length > 0

export function buildTermsAndConditions() {
  const state = buildState()

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        /** Whether the user has to accept new terms or validate a phone number before doing anything else. */
        areDue: ({ newSpecialistTerms: terms }) =>
          terms?.acceptedTerms === false || !!terms?.shouldValidatePhone,
      },
      mutations: {
        ...fieldSetters('update', state),
        updateTermsAndConditions(state, { langCode, type, value }: TermsKey & { value: string }) {
          state.termsAndConditions[langCode] = { ...state.termsAndConditions[langCode], [type]: value }
        },
      },
    },
    {
      async getTermsAndConditions({ state, commit }, { langCode, type }: TermsKey) {
        const held = state.termsAndConditions[langCode]?.[type]
        if (held) return held
        const question = { code: langCode, name: type }
        const value = await post<string>('PEMIX_PUBLIC_V2', '/getTranslatedTermsAndConditions', question)
        if (!value) return undefined
        commit('updateTermsAndConditions', { langCode, type, value })
        return value
      },

      async getNewSpecialistTerms({ state, commit }) {
        if (hasFields(state.newSpecialistTerms)) return state.newSpecialistTerms
        // The timeout is short, since every navigation waits for this reply, but can go on without it.
        const terms = await get<NewTerms | null>('PEMIX_V2', '/account/newTerms', { timeout: 15_000 })
        if (hasFields(terms)) commit('updateNewSpecialistTerms', terms)
        return terms
      },
    },
  )
}
