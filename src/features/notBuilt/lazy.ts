import { defineAsyncComponent, h, type FunctionalComponent } from 'vue'

export const notBuiltScreen = () => import('./NotBuiltYet.vue')

const NotBuiltDialog = defineAsyncComponent(() => import('./NotBuiltDialog.vue'))

/**
 * The dialogs that are still to come, each with its title; until then one plain dialog stands for them.
 * Whoever builds a dialog imports it where it is opened and takes it off this list.
 */
const titles = {
  DialogMedicalFile: 'videoConf.medicalInfo.label',
}

const standIn =
  (title: string): FunctionalComponent =>
  () =>
    h(NotBuiltDialog, { title })

export const notBuiltDialogs = Object.fromEntries(
  Object.entries(titles).map(([name, title]) => [name, standIn(title)]),
) as Record<keyof typeof titles, FunctionalComponent>
