import { apiPath } from '@/core/requests/apiPath'
import type { UserCredits } from '@/types/credits'
import { createPromiseCache } from '../promiseCache'
import { get } from '@/core/requests/services'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

interface CreditsQuestion {
  priceToPay?: number | string
  /** Sends a new request. Later calls without this option share its reply. */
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
  /** Whether `userCredits` has been loaded. Until then, its zeros say nothing about the user. */
  isCreditKnown: false,
  /** The smallest credit that may be cashed out. */
  cashOutLimit: '' as number | '',
  referralCode: '',
  /** The most credit that a purchase in the specialists' store may use. */
  storeCreditLimit: 0,
  creditLimit: 0,
})

export function buildUserCredits() {
  const state = buildState()
  const credits = createPromiseCache<UserCredits>()
  const referralCode = createPromiseCache<string>({ onlyWhileRunning: true })

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        /** The credit with its currency; empty until it is loaded. */
        creditText: ({ userCredits, isCreditKnown }) => (isCreditKnown ? `${userCredits.credit} RON` : ''),
      },
      mutations: {
        ...fieldSetters('update', state),
        updateUserCredits(state, userCredits: UserCredits) {
          Object.assign(state, { userCredits, isCreditKnown: true })
        },
      },
    },
    {
      getUserCredits({ fillLatest }, { priceToPay, ignorePromise }: CreditsQuestion = {}) {
        const params = { price: priceToPay || undefined }
        const load = () =>
          fillLatest('updateUserCredits', get('PEMIX_V2', '/user/details/credits', { params }))
        return credits(load, { renew: ignorePromise })
      },

      async getCashOutLimit({ fill }) {
        await fill('updateCashOutLimit', get('PEMIX_V2', '/user/details/cashOutLimit'))
      },

      async getStoreCreditLimit({ fill }) {
        await fill('updateStoreCreditLimit', get('PEMIX_V2', '/user/details/storeCreditLimit'))
      },

      async getCreditLimit({ fill }) {
        await fill('updateCreditLimit', get('PEMIX_V2', '/user/details/creditLimit'))
      },

      /** Users get a code once their profile has a name. Until then, each call sends a new request. */
      async getReferralCode({ state, fill }) {
        if (state.referralCode) return
        await referralCode(() =>
          fill('updateReferralCode', get('PEMIX_V2', '/account/createReferralForUser')),
        )
      },

      addVoucher: (_, code: string) => get('PEMIX_V2', apiPath`/account/useVoucher/${code}`),
    },
  )
}
