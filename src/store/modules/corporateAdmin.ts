/*
 * Loads a company's usage statistics for a chosen period and stores them for display. The actions
 * share small loaders that reduce a question to its query parameters, then pass the request to
 * `fillLatest` with the name of the mutation that stores the reply. The overview differs: it sends
 * several requests at once and places each result by its index, guarded by a check that the whole
 * batch shares.
 */
import { apiPath } from '@/core/requests/apiPath'
import { createLatest } from '@/core/requests/latestReply'
import { get } from '@/core/requests/services'
import { defineModule, fieldSetters } from '../typedStore'

type Row = Record<string, unknown>

interface Period {
  startDate: string | number
  endDate: string | number
}

interface ArticlesQuestion extends Period {
  page: number
  size: number
  sort: string
}

const buildState = () => ({
  activities: { content: [] } as { content: Row[] },
  corporatePartner: '',
  /** The statistics of the overview, in the order in which they were requested. */
  overview: [] as Row[],
  filters: { from: '', to: '' } as { from: string | number; to: string | number },
  educationStats: { avgTime: 0, pageViews: 0, pageViewsPerSession: 0 },
  popularArticles: [] as Row[],
  articleCategories: [] as Row[],
  appointmentsData: [] as Row[],
  appointmentsTotal: 0,
  assessmentData: [] as Row[],
})

/**
 * Copies just the two dates, so that extra fields in a caller's object don't end up in the query.
 */
const period = ({ startDate, endDate }: Period) => ({ startDate, endDate })

const articles = '/corporate-partner/google-analytics/articles'
/**
 * Serves both article lists, which differ only in their path. It returns the rows alone and drops
 * whatever else comes with the page.
 */
const loadArticles = async (path: string, { page, size, sort, ...dates }: ArticlesQuestion) => {
  const params = { ...period(dates), page, size, sort }
  return (await get<{ content: Row[] }>('B2B_CHANNEL', path, { params })).content
}

/**
 * Appends `path` to the articles address, so '/pageviews' requests
 * '/corporate-partner/google-analytics/articles/pageviews'.
 */
const loadNumber = (path: string, dates: Period) =>
  get<number>('B2B_CHANNEL', articles + path, { params: period(dates) })

/** Statistics for companies: how their employees use what the company pays for. */
export function buildCorporateAdmin() {
  const state = buildState()
  const latest = createLatest()

  return defineModule(
    {
      state,
      getters: {},
      mutations: {
        ...fieldSetters('update', state, { updateAssessment: 'assessmentData' }),
        clearCurrentActivities(state) {
          state.activities = { content: [] }
        },
        // Uses the first row of a reply, and writes nothing if the reply is empty. The index keeps
        // the requested order whatever the order of arrival: if the third statistic comes first,
        // it goes to position 2 and the positions before it stay unfilled until theirs arrive.
        updateOverview(state, { rsp, index }: { rsp: Row[]; index: number }) {
          if (rsp[0]) state.overview[index] = rsp[0]
        },
        // This and the next two mutations each write one number within `educationStats`, so their
        // three requests can finish in any order without undoing each other's result.
        updateAvgTimeOnPage(state, time: number) {
          state.educationStats.avgTime = time
        },
        updatePageViews(state, views: number) {
          state.educationStats.pageViews = views
        },
        updatePageViewsPerSession(state, views: number) {
          state.educationStats.pageViewsPerSession = views
        },
      },
    },
    {
      // The request has no parameters, so there is no earlier question whose reply could be
      // mistaken for this one.
      getCorporatePartner: ({ fill }) =>
        fill('updateCorporatePartner', get('B2B_CHANNEL', '/corporate-partner-code')),

      /** Loads the statistics named in `queryList` in parallel, and stores each one as soon as it arrives. */
      async getOverviewData({ commit }, { queryList, ...dates }: Period & { queryList: string[] }) {
        // Asked once per call and before the requests start, so that all statistics of one
        // `queryList` share the same check.
        const isWanted = latest.ask('overview')
        const load = async (titleKey: string, index: number) => {
          const params = { ...period(dates), titleKey }
          const rsp = await get<Row[]>('B2B_CHANNEL', '/corporate-partner/google-analytics', { params })
          // Checked after the reply, not before the request, because a newer call may have begun
          // in the meantime.
          if (isWanted()) commit('updateOverview', { rsp, index })
        }
        // Rejects at the first failure, but the other requests go on and can still store their
        // statistics afterwards.
        await Promise.all(queryList.map(load))
      },

      getActivities(
        { commit, fillLatest },
        question: { page: number; entriesPerPage: number; activityType?: string },
      ) {
        // Empties the list first, so that the rows of the previous page or filter aren't shown
        // while the new ones load.
        commit('clearCurrentActivities')
        const path = apiPath`/corporate-partner/jira-issues/${question.page}/${question.entriesPerPage}`
        // An empty `activityType` becomes undefined, so that no empty text is sent as a filter.
        const params = { sort: 'dueDate,desc', activity: question.activityType || undefined }
        return fillLatest('updateActivities', get('B2B_CHANNEL', path, { params }))
      },

      getArticleCategories: ({ fillLatest }, question: ArticlesQuestion) =>
        fillLatest('updateArticleCategories', loadArticles(`${articles}/category`, question)),

      getPopularArticles: ({ fillLatest }, question: ArticlesQuestion) =>
        fillLatest('updatePopularArticles', loadArticles(articles, question)),

      getAvgTimeOnPage: ({ fillLatest }, dates: Period) =>
        fillLatest('updateAvgTimeOnPage', loadNumber('/pageviews/averageTimeOnPage', dates)),

      getPageViews: ({ fillLatest }, dates: Period) =>
        fillLatest('updatePageViews', loadNumber('/pageviews', dates)),

      getPageViewsPerSession: ({ fillLatest }, dates: Period) =>
        fillLatest('updatePageViewsPerSession', loadNumber('/session/pageviews', dates)),

      // `by` becomes part of the path, and only the dates go into the query.
      getAppointmentsData({ fillLatest }, { by, ...dates }: Period & { by: string }) {
        const path = apiPath`/corporate-partner/appointments/${by}`
        return fillLatest('updateAppointmentsData', get('B2B_CHANNEL', path, { params: period(dates) }))
      },

      getAssessmentData({ fillLatest }, dates: Period) {
        const path = '/corporate-partner/assessments/byDayOfWeek'
        // `updateAssessment` is the name that the `fieldSetters` call above gives to the setter of
        // `assessmentData`.
        return fillLatest('updateAssessment', get('B2B_CHANNEL', path, { params: period(dates) }))
      },
    },
  )
}
