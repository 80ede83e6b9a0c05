/** The user's wallet: credit, referral code, vouchers and cashing out. */
export * from './lazy'
export { redeemVoucher } from './redeemVoucher'
