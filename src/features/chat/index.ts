/** Messages between clients and specialists. */
export * from './lazy'

/**
 * For screens that embed the chat or the list of conversations. A screen that selects a partner in the store must clear
 * the selection when it closes.
 */
export { default as ChatPartners } from './partners/ChatPartners.vue'
export { default as QPemixChat } from './window/QPemixChat.vue'
export { default as PartnerPhoto } from './PartnerPhoto.vue'
