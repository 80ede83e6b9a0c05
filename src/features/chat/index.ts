/** Messages between clients and specialists. */
export * from './lazy'

/** For screens that embed a conversation or the list of them. Whoever selects the partner also clears it. */
export { default as ChatPartners } from './partners/ChatPartners.vue'
export { default as QPemixChat } from './window/QPemixChat.vue'
export { default as PartnerPhoto } from './PartnerPhoto.vue'
