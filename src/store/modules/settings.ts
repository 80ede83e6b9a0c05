import { settings as ownSettings } from '@/core/settings'
import { post } from '@/core/requests/services'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

/** The settings that the back end publishes, with the names that it uses. */
interface PublishedSettings {
  Msg_Max_Length?: number
  PROACTIVE_SEARCH_QUESTION_MIN_LENGTH?: number
  fbAppID?: string
  GoogleMapsAPIKey?: string
}

const ask = (...names: (keyof PublishedSettings)[]) =>
  post<PublishedSettings>('PEMIX_PUBLIC_V2', '/getSettings', names)

const buildState = () => ({
  /** The longest chat message, in characters. */
  msgMaxLength: 500,
  MAX_FILENAME_LENGTH_MESSAGES: 99,
  /** Messages that a conversation loads at a time. */
  LAZY_MESSAGES_COUNT: 21,
  /** The least number of characters with which a client can describe a problem to find a matching specialist. */
  questionMinLength: 50,
  fbAppId: '' as string | undefined,
  /** In bytes. */
  uploadFileVideoConfMaxSize: 9 * 1024 * 1024,
  googleMapsApiKey: ownSettings.mapsKey as string | undefined,
  myPicture: undefined as string | undefined,
  isProvider: undefined as boolean | undefined,
})

export function buildSettings() {
  const state = buildState()

  return defineModule(
    {
      state,
      getters: fieldGetters(state),
      mutations: fieldSetters('update', state, { updateLazyMessagesCount: 'LAZY_MESSAGES_COUNT' }),
    },
    {
      async getGeneralSettings({ state, commit }) {
        const published = await ask(
          'Msg_Max_Length',
          'PROACTIVE_SEARCH_QUESTION_MIN_LENGTH',
          'fbAppID',
          'GoogleMapsAPIKey',
        )
        commit('updateMsgMaxLength', published.Msg_Max_Length || state.msgMaxLength)
        commit(
          'updateQuestionMinLength',
          published.PROACTIVE_SEARCH_QUESTION_MIN_LENGTH || state.questionMinLength,
        )
        commit('updateFbAppId', published.fbAppID)
        commit('updateGoogleMapsApiKey', published.GoogleMapsAPIKey)
      },

      async getGoogleMapsAPiKey({ commit }) {
        commit('updateGoogleMapsApiKey', (await ask('GoogleMapsAPIKey')).GoogleMapsAPIKey)
      },
    },
  )
}
