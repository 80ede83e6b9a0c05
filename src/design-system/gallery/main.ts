/*
 * Starts the component gallery as an app of its own: the translations are shared first, then the
 * framework is installed, and mounting comes last.
 */
import { createApp } from 'vue'
import { createAppI18n } from '@/i18n'
import { setI18n } from '@/core/sharedInstances'
import { installUiFramework } from '../installUiFramework'
import { scssVariables } from '../scssVariables'
import GalleryPage from './GalleryPage.vue'

const { i18n } = createAppI18n()
setI18n(i18n.global as unknown as Parameters<typeof setI18n>[0])

const app = createApp(GalleryPage).use(i18n)
installUiFramework(app)
app.use(scssVariables).mount('#app')
