export { default as TabFaces } from './TabFaces.vue'
export { tellRefused, tellSaved, useProfileTab } from './useProfileTab'
export type { ProfileTab, TabAnswer, TabEvents } from './useProfileTab'
