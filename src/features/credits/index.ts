export * from './lazy'
export { redeemVoucher } from './redeemVoucher'
