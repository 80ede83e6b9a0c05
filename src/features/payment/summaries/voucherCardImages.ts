/*
 * Maps a voucher's key to its card picture.
 */
import card500 from './images/voucher-500.scene.svg'
import card800 from './images/voucher-800.scene.svg'
import card1000 from './images/voucher-1000.scene.svg'
import card2000 from './images/voucher-2000.scene.svg'

/**
 * `Partial` makes callers handle keys that have no picture.
 */
export const voucherCardImages: Partial<Record<string, string>> = {
  VOUCHER_500: card500,
  VOUCHER_800: card800,
  VOUCHER_1000: card1000,
  VOUCHER_2000: card2000,
}
