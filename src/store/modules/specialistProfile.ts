import { apiPath, type QueryRecord } from '@/core/requests/apiPath'
import { isMissing } from '@/core/navigation/notFound'
import { logFailure } from '@/core/notices/tellFailure'
import type { BlogPost } from '@/types/blogPost'
import type { PaidChat, PaidChatProduct } from '@/types/paidChat'
import type { AvailabilitySlot, SlotsDefaults, SlotsReply } from '@/types/slot'
import type { SpecialistProfile } from '@/types/specialistProfile'
import type { SpecialistReview } from '@/types/specialistReview'
import { createPromiseCache } from '../promiseCache'
import { get } from '@/core/requests/services'
import { defineModule, fieldSetters } from '../typedStore'

interface ProfileQuestion {
  /** The slug of the specialist's public profile. */
  pemixUrl: string
}

interface SomeQuestion extends ProfileQuestion {
  amount?: number
}

interface SlotsQuestion {
  /** The specialist's `userID`. */
  profileId: number | string
  /** Epoch milliseconds. */
  month: { start?: number; end?: number }
}

interface Video {
  id?: number
  title?: string
  url?: string
}

interface AllVideos {
  data: Video[]
}

const buildState = () => ({
  profileModel: { profile: {} } as SpecialistProfile,
  /** The start of the first appointment that can be booked. */
  firstApp: null as number | null,
  monthApps: [] as AvailabilitySlot[],
  slotsDefaults: {} as SlotsDefaults,
  /** The specialist's paid chat. Null if the specialist offers none, and an empty list until the back end replies. */
  paidChat: [] as PaidChat | null,
  activePaidChatProducts: [] as PaidChatProduct[],
  reviews: [] as SpecialistReview[],
  posts: [] as BlogPost[],
  overviewVideos: [] as Video[],
  videos: { data: [] } as AllVideos,
  /** A cache of free slots for the appointment calendar. Not used yet. */
  availabilitySlots: [] as AvailabilitySlot[],
})

/** Loads one part of a public profile; null if it is empty. */
const askProfile = async <Reply>(
  { pemixUrl }: ProfileQuestion,
  part: string,
  options?: { params?: QueryRecord; credentials?: boolean; suppressNotifyErrors?: number[] },
) => {
  const path = apiPath`/profile-page/${pemixUrl}/${part}`
  return (await get<Reply | ''>('PEMIX_PUBLIC_V2', path, options)) || null
}

/** Loads the first `amount` entries of one part of the profile. Without `amount`, it loads all of them. */
const askSome = <Reply>(question: SomeQuestion, part: string) => {
  const amount = question.amount && question.amount > 0 ? question.amount : -1
  return askProfile<Reply>(question, part, { params: { amount }, credentials: false })
}

const offeredProducts = (offer: PaidChat | null) => offer?.products?.filter(({ status }) => status) ?? []

/** The data of a specialist's public profile page. */
export function buildSpecialistProfile() {
  const state = buildState()
  const paidChat = createPromiseCache<PaidChat | null>()
  /** The specialist and the language of the last request for a paid chat, such as "irina-toma en". */
  let paidChatOwner: string | undefined

  return defineModule(
    {
      state,
      getters: {},
      mutations: {
        ...fieldSetters('update', state),
        updateProfileModel(state, model: Partial<SpecialistProfile>) {
          state.profileModel = { profile: {}, ...model }
        },
        updateMonthApps(state, { slots, currency, price, firstMeetingDiscount }: SlotsReply) {
          state.monthApps = slots ?? []
          state.slotsDefaults = { currency, price, firstMeetingDiscount }
        },
        updatePaidChatProducts(state, offer: PaidChat | null) {
          if (!Object.keys(offer ?? {}).length) paidChatOwner = undefined
          state.paidChat = offer
          state.activePaidChatProducts = offeredProducts(offer)
        },
        updateActivePaidChatProducts(state, offer: PaidChat | null) {
          state.activePaidChatProducts = offeredProducts(offer)
        },
        updateReviews(state, reviews: SpecialistReview[] | null) {
          state.reviews = reviews ?? []
        },
        updateBlogPosts(state, posts: BlogPost[] | null) {
          state.posts = posts ?? []
        },
        updateOverviewVideos(state, videos: Video[] | null) {
          state.overviewVideos = videos ?? []
        },
        updateVideos(state, videos: AllVideos | null) {
          state.videos = videos ?? { data: [] }
        },
      },
    },
    {
      /**
       * Resolves with nothing when the request fails. A result without `profile` means that there is no such specialist.
       */
      async getProfileModel({ fillLatest }, question: ProfileQuestion) {
        const load = async () => {
          const model = await askProfile<SpecialistProfile>(question, 'profile-model', {
            suppressNotifyErrors: [404],
          }).catch((error) => {
            if (!isMissing(error)) throw error
          })
          return { ...model, pemixUrl: question.pemixUrl }
        }
        return fillLatest('updateProfileModel', load()).catch(logFailure)
      },

      getFirstApp: ({ fillLatest }, question: ProfileQuestion) =>
        fillLatest('updateFirstApp', askProfile(question, 'firstAppStartDate')),

      getAvailabilitySlots({ fillLatest }, { profileId, month }: SlotsQuestion) {
        const params = { from: month.start ?? 'null', to: month.end ?? 'null' }
        const path = apiPath`/availableSlots/${profileId}`
        return fillLatest('updateMonthApps', get('PEMIX_PUBLIC_V2', path, { params }))
      },

      getAllForProvider({ fillLatest }, { profileId, month }: SlotsQuestion) {
        const params = { id: profileId, startDate: month.start ?? 'null', endDate: month.end ?? 'null' }
        const request = get<SlotsReply>('PEMIX_PUBLIC_V2', '/provider/allApps', { params })
        return fillLatest('updateMonthApps', request)
      },

      /** Loads the specialist's paid chat, unless the store already has it in this language. */
      loadPaidChatProducts({ fillLatest }, question: ProfileQuestion & { language: string }) {
        const owner = `${question.pemixUrl} ${question.language}`
        const renew = owner !== paidChatOwner
        paidChatOwner = owner

        const params = { lang: question.language }
        const load = () =>
          fillLatest('updatePaidChatProducts', askProfile(question, 'paidChatProducts', { params }))
        return paidChat(load, { renew })
      },

      loadReviews: ({ fillLatest }, question: SomeQuestion) =>
        fillLatest('updateReviews', askSome(question, 'reviews')),

      loadBlogPosts: ({ fillLatest }, question: SomeQuestion) =>
        fillLatest('updateBlogPosts', askSome(question, 'blogs')),

      /** Loads the first `amount` videos for the profile's overview. Without `amount`, it loads all videos. */
      loadVideos: ({ fillLatest }, question: SomeQuestion): Promise<unknown> =>
        question.amount
          ? fillLatest('updateOverviewVideos', askSome(question, 'videos'))
          : fillLatest('updateVideos', askSome(question, 'videos')),
    },
  )
}
