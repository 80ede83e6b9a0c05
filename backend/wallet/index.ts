import { referralRoutes, rewardReferrals } from './referrals'
import { walletRoutes } from './routes'
import { socialScriptRoutes } from './socialScript'

/** Credits and saved cards, with which people pay, and how credit is earned and paid out. */
export const routes = [walletRoutes, referralRoutes, socialScriptRoutes]
export const ticks = [rewardReferrals]
