/*
 * Starts a page of its own that shows the design system's gallery with the real store, texts and
 * plugins, but without a sign-in or the app's routes. The shared translator and store are set
 * before the app is mounted, because components may ask for them as soon as they are created.
 */
import { createApp, type Plugin } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import { setI18n, setStore } from '@/core/sharedInstances'
import { applyLocale, createAppI18n, loadTexts } from '@/i18n'
import '@/i18n/english'
import { createStore } from '@/store'
import { installUiFramework } from '@/design-system/installUiFramework'
import { scssVariables } from '@/design-system/scssVariables'
import GalleryPage from '@/design-system/gallery/GalleryPage.vue'

await loadTexts()
const { i18n } = createAppI18n()
setI18n(i18n.global)
const store = createStore()
setStore(store)

const app = createApp(GalleryPage)
installUiFramework(app)
applyLocale(i18n.global.locale.value)
app.config.globalProperties.$corporateCompany = getCurrentCompany()

/**
 * The history is kept in memory, so navigation inside the gallery leaves the browser's address
 * alone. The route matches any path, so a link in an example still ends at the gallery.
 */
const router = createRouter({
  history: createMemoryHistory(),
  routes: [{ path: '/:path(.*)*', component: GalleryPage }],
})
for (const plugin of [i18n, store, router, scssVariables, pemixRoute]) app.use(plugin as Plugin)
app.mount('#app')
