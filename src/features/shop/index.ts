/** What is sold besides sessions: subscriptions and vouchers for clients, packs for specialists. */
export * from './lazy'
