import { apiPath } from '@/core/requests/apiPath'
import { createLatest } from '@/core/requests/latestReply'
import { getStore } from '@/core/sharedInstances'
import { logFailure } from '@/core/notices/tellFailure'
import type { BlogPostPage } from '@/types/blogPost'
import type { HelpStoreProduct } from '@/types/product'
import type {
  AssessmentCampaign,
  ScaleAnswer,
  ScaleAnswerPost,
  ScaleCard,
  ScaleHistory,
  ScaleInfo,
  ScaleResult,
  ScaleResultAction,
  ScaleSection,
  ScaleThreshold,
} from '@/types/scale'
import { withImageAddress } from '../parts/productImages'
import { get, optional, post } from '@/core/requests/services'
import { scalePicture, toScaleCards, type ListedScale } from '../parts/scaleCards'
import { defineModule, fieldSetters } from '../typedStore'

interface ScaleQuestion {
  /** The query string of the request, such as "?campaign=…". Its values are already encoded. */
  param?: string
}

/** A new entry for the list `scaleResultsActions`, or a new value for one property of an existing entry. */
type ResultActionChange =
  | { context?: undefined; data: ScaleResultAction }
  | { context: { index: number; property: string }; data: unknown }

interface RecommendationQuestion {
  modulePath: Parameters<typeof post>[0]
  path: string
  data: unknown
}

const buildState = () => ({
  availableScales: [] as ScaleCard[],
  /** The id or slug of the self-assessment test that the user has opened. */
  selectedScale: '' as number | string,
  /** The questions of the self-assessment test that the user has opened. */
  scale: [] as ScaleSection[],
  /** The user's answers by question id. */
  scaleAnswers: {} as Record<string, ScaleAnswer | undefined>,
  scoring: [] as ScaleResult[],
  scaleInfo: {} as Partial<ScaleInfo>,
  /** For each entry of `scoring`: a text about the score, and what the app recommends to the user. */
  scaleResultsActions: [] as ScaleResultAction[],
  campaignDetails: [] as AssessmentCampaign[],
})

const loadArticles = async (ids: number[]) =>
  (await post<{ data?: BlogPostPage }>('BLOG', '/canonical', ids)).data?.items

const loadSpecialists = (slugs: string[]) =>
  post<Record<string, unknown>[]>('PEMIX_PUBLIC_V2', '/provider/bySlugs', slugs)

const loadProducts = async (ids: number[]) =>
  (await post<HelpStoreProduct[]>('PRODUCTS', '/products/filtered', ids)).map(withImageAddress)

/** For status 404 no notice is shown, since the page itself says that there is no such test. */
const unlessMissing = { suppressNotifyErrors: [404] }

/** Finds out what a score means. If it lies on the border between two ranges, the higher one counts. */
function meaningOf({ name, scoring, icon, thresholds }: ScaleResult): ScaleResultAction {
  const bands = thresholds.filter(({ min, max }) => min <= scoring && scoring <= max)
  const band: Partial<ScaleThreshold> = bands.at(-1) ?? {}
  return {
    resultName: name,
    resultScoring: scoring,
    resultScoringMax: thresholds.at(-1)?.max,
    icon: icon || 'anxiety',
    resultMessage: band.message,
    resultAction: band.action,
    resultArticlesIds: band.articles ?? [],
    resultArticles: [],
    resultSpecialistsIds: band.specialists ?? [],
    resultSpecialists: [],
    resultProductsIds: band.products ?? [],
    resultProducts: [],
  }
}

function setPageHead({ name, metaDescription = '', photo, imageAlt }: ScaleInfo): void {
  const { commit, dispatch } = getStore()
  const metaTags = [{ type: 'pageImageAlt', content: imageAlt }]
  void dispatch('pageMeta/setMeta', { pageTitle: name, metaDescription, metaTags })
  if (photo) commit('pageMeta/updatePageImage', photo)
}

/** The self-assessment tests, the user's answers to one test, and what the results mean. */
export function buildAssessment() {
  const state = buildState()
  const latest = createLatest()

  return defineModule(
    {
      state,
      getters: {
        getAvailableScales: (state) => state.availableScales,
        getScale: (state) => state.scale,
        getCampaignDetails: (state) => state.campaignDetails,
        getScaleFromAvailableScales: (state) =>
          state.availableScales.filter(({ id }) => id === state.selectedScale),
      },
      mutations: {
        ...fieldSetters('set', state),
        setAvailableScales(state, scales: ListedScale[]) {
          state.availableScales = toScaleCards(scales)
        },
        updateScaleAnswers(state, answers: typeof state.scaleAnswers) {
          state.scaleAnswers = { ...state.scaleAnswers, ...answers }
        },
        setScaleResultsActions(state, { context, data }: ResultActionChange) {
          if (!context) {
            state.scaleResultsActions.push(data)
            return
          }
          const held = state.scaleResultsActions[context.index]
          if (held) Object.assign(held, { [context.property]: data })
        },
        resetScaleAnswers(state) {
          state.scaleAnswers = {}
        },
        resetScaleActions(state) {
          latest.forget('recommendations')
          latest.forget('setScoring')
          Object.assign(state, { scaleResultsActions: [], scoring: [] })
        },
        resetSelectedScale(state) {
          state.selectedScale = ''
        },
        resetScaleInfo(state) {
          latest.forget('setScaleInfo')
          state.scaleInfo = {}
        },
      },
    },
    {
      async requestScales({ state, fill }) {
        try {
          await fill('setAvailableScales', get('ASSESSMENTS', '/scale/all'))
          return state.availableScales
        } catch (error) {
          logFailure(error)
          throw error
        }
      },

      /** Loads the description of the self-assessment test that the user has opened. */
      async requestScaleInfo({ state, fillLatest }, { param = '' }: ScaleQuestion = {}) {
        const path = apiPath`/scale/${state.selectedScale}` + param
        const load = async () => {
          const info = await get<ScaleInfo>('ASSESSMENTS', path, unlessMissing)
          return { ...info, photo: info.photo && scalePicture(info.photo) }
        }
        return fillLatest('setScaleInfo', load(), (info) => {
          setPageHead(info)
          return info
        })
      },

      async requestScale({ state, fillLatest }, { param = '' }: ScaleQuestion = {}) {
        const path = apiPath`/scale/${state.selectedScale}/questions` + param
        return fillLatest('setScale', get('ASSESSMENTS', path, unlessMissing))
      },

      /**
       * Saves an answer, and resolves with the respondent's id, which the next answers need. If it rejects, the user
       * has to answer again.
       */
      async postAnswer(_, answer: ScaleAnswerPost) {
        const path = answer.userId ? apiPath`/respondent/save/${answer.userId}` : '/respondent/save'
        // The timeout is short, since the user waits for the reply before the next question shows.
        return post<number | string>('ASSESSMENTS', path + answer.param, answer, { timeout: 10_000 })
      },

      /** Loads a result. The articles, specialists and products that it recommends load afterwards. */
      async requestResult(
        { fillLatest },
        { userId, param = '' }: { userId: number | string; param?: string },
      ): Promise<ScaleResult[]> {
        const path = apiPath`/respondent/${userId}/result` + param
        return fillLatest('setScoring', get<ScaleResult[]>('ASSESSMENTS', path, unlessMissing), (results) => {
          void getStore().dispatch('assessment/resultInterpreter', results)
          return results
        })
      },

      resultInterpreter({ state, commit }, results: ScaleResult[]): void {
        const isWanted = latest.ask('recommendations')

        results.forEach((result, index) => {
          const meaning = meaningOf(result)
          const set = (property: string, data: unknown) =>
            commit('setScaleResultsActions', { context: { index, property }, data })
          if (!state.scaleResultsActions[index]) commit('setScaleResultsActions', { data: meaning })
          else Object.entries(meaning).forEach(([property, data]) => set(property, data))

          const recommend = async <Id>(
            property: keyof ScaleResultAction,
            ids: Id[],
            load: (ids: Id[]) => Promise<unknown[] | undefined>,
          ) => {
            const found = ids.length ? await optional(() => load(ids)) : undefined
            if (found?.length && isWanted()) set(property, found)
          }
          void recommend('resultArticles', meaning.resultArticlesIds, loadArticles)
          void recommend('resultSpecialists', meaning.resultSpecialistsIds, loadSpecialists)
          void recommend('resultProducts', meaning.resultProductsIds, loadProducts)
        })
      },

      getScaleResultsActions: (_, { modulePath, path, data }: RecommendationQuestion) =>
        optional(() => post(modulePath, path, data)),

      exportResult: (_, { respondentId, data }: { respondentId: number | string; data: unknown }) =>
        optional(() => post('ASSESSMENTS', apiPath`/respondent/${respondentId}/send/pdf`, data)),

      getHistory: (_, scaleId: number | string) =>
        optional(() => get<ScaleHistory>('ASSESSMENTS', apiPath`/scale/history/${scaleId}`, unlessMissing)),

      getCampaignDetails: ({ commit }) =>
        optional(async () => {
          const campaigns = await get<AssessmentCampaign[]>('ASSESSMENTS', '/campaign/user')
          if (campaigns) commit('setCampaignDetails', campaigns)
          return campaigns
        }),
    },
    latest,
  )
}
