/** What the profiles of clients and specialists share. */
export * from './lazy'

/** Components and functions for building a profile tab. */
export { default as ChoicesFailure } from './tab/ChoicesFailure.vue'
export { default as SettingsCard } from './tab/SettingsCard.vue'
export { default as TabContent } from './tab/TabContent.vue'
export { isEdited } from './tab/edits'
export { tellRefused, tellSaved, useProfileTab } from './tab/useProfileTab'
export type { ProfileTab, TabAnswer, TabEvents } from './tab/useProfileTab'
export { fetchLanguageOptions, fetchOptions } from './tab/options'

/** The page around the tabs. */
export { default as ProfilePage } from './page/ProfilePage.vue'
export { default as PreviewSectionCard } from './page/PreviewSectionCard.vue'

export { default as OwnPhoto } from './photo/OwnPhoto.vue'
export { default as PicturePicker } from './photo/PicturePicker.vue'

/** Components and functions for lists whose entries are saved one by one. */
export { default as EntryCard } from './entries/EntryCard.vue'
export { default as EntryList } from './entries/EntryList.vue'
export { default as NoEntries } from './entries/NoEntries.vue'
export { refreshList } from './entries/refreshList'
export { NEW_ID, type EntryView } from './entries/entryView'

/** Parts of the settings tabs of clients and specialists. */
export { default as DeleteAndExport } from './account/DeleteAndExport.vue'
export { default as ReminderGrid } from './account/ReminderGrid.vue'
export { reminderLabels } from './account/reminders'
