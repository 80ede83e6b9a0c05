import { apiPath } from '@/core/apiPath'
import { createLatest } from '@/core/latestReply'
import type { UserCredits } from '@/types/credits'
import { createPromiseCache } from '../promiseCache'
import { get } from '../requests'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

interface CreditsQuestion {
  priceToPay?: number | string
  /** Ask again; those who ask plainly later share this newer answer. */
  ignorePromise?: boolean
}

const buildState = () => ({
  userCredits: {
    credit: 0,
    creditCount: 0,
    creditPending: 0,
    creditPendingCount: 0,
    credits: [],
  } as UserCredits,
  /** The smallest credit that may be cashed out. */
  cashOutLimit: '' as number | '',
  referralCode: '',
  /** What may be paid with credit in the specialists' store. */
  storeCreditLimit: 0,
  creditLimit: 0,
})

export function buildUserCredits() {
  const state = buildState()
  const credits = createPromiseCache<UserCredits>()
  const latest = createLatest()
  const referralCode = createPromiseCache<void>()

  return defineModule(
    { state, getters: fieldGetters(state), mutations: fieldSetters('update', state) },
    {
      getUserCredits: ({ commit }, { priceToPay, ignorePromise }: CreditsQuestion = {}) =>
        credits(
          async () => {
            const isWanted = latest.ask()
            const params = { price: priceToPay }
            const reply = await get<UserCredits>('PEMIX_V2', '/user/details/credits', { params })
            if (isWanted()) commit('updateUserCredits', reply)
            return reply
          },
          { renew: ignorePromise },
        ),

      async getCashOutLimit({ commit }) {
        commit('updateCashOutLimit', await get<number>('PEMIX_V2', '/user/details/cashOutLimit'))
      },

      async getStoreCreditLimit({ commit }) {
        commit('updateStoreCreditLimit', await get<number>('PEMIX_V2', '/user/details/storeCreditLimit'))
      },

      async getCreditLimit({ commit }) {
        commit('updateCreditLimit', await get<number>('PEMIX_V2', '/user/details/creditLimit'))
      },

      getReferralCode: ({ commit }) =>
        referralCode(async () => {
          commit('updateReferralCode', await get<string>('PEMIX_V2', '/account/createReferralForUser'))
        }),

      addVoucher: (_, code: string) => get('PEMIX_V2', apiPath`/account/useVoucher/${code}`),
    },
  )
}
