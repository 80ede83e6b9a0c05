import { referralRoutes, rewardReferrals } from './referrals'
import { walletRoutes } from './routes'
import { socialScriptRoutes } from './socialScript'

/** The credits and the kept card that a person can pay with, and how credit is earned and cashed out. */
export const routes = [walletRoutes, referralRoutes, socialScriptRoutes]
export const ticks = [rewardReferrals]
