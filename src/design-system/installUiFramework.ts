import { defineAsyncComponent, type App } from 'vue'
import {
  Dialog,
  Loading,
  LoadingBar,
  Notify,
  Quasar,
  Screen,
  type GlobalComponentConstructor,
  type QExpansionItemProps,
  type QExpansionItemSlots,
  type QSelectProps,
  type QSelectSlots,
  type QVueGlobals,
} from 'quasar'
import { releaseHeldNotices } from '@/core/notices/notify'
import { screenBreakpoints } from './breakpoints'
import { listenToEsc, popEsc, registerEsc } from './escStack'
import { iconSet } from './iconSet'
import { watchNotchInsets } from './notchInsets'
import './styles/main.scss'
import 'virtual:icon-font.css'

export { screenBreakpoints }
export { loadLocaleFonts, loadUiLanguagePack } from './locales'

/** The thumb of scroll areas. */
export const scrollbarThumbStyle = { right: '4px', borderRadius: '4px', width: '8px', opacity: 0.5 }

/** Names that begin with "fi" are classes of the icon font. */
export function mapIconName(name: string): { cls: string } | undefined {
  return name.startsWith('fi') ? { cls: name } : undefined
}

// Apart from the entry: a screen that shows no list shouldn't wait for the kit's select.
const QPemixSelect = defineAsyncComponent(() => import('./controls/QPemixSelect.vue'))
const QPemixExpansionItem = defineAsyncComponent(() => import('./controls/QPemixExpansionItem.vue'))

export function installUiFramework(app: App): void {
  installControls(app)
  installNotices(app)
}

/** Prepares the control kit, with the app's icons, sizes and global controls. */
export function installControls(app: App): void {
  listenToEsc()
  app.config.globalProperties.$registerEsc = registerEsc
  app.config.globalProperties.$popEsc = popEsc

  app.use(Quasar, {
    plugins: { Loading, Dialog },
    iconSet,
    config: {
      // Back belongs to the app's own handler.
      cordova: { backButton: false },
      // The app sets the page's language itself.
      lang: { noHtmlAttrs: true },
    },
  })
  app.config.globalProperties.$q.iconMapFn = mapIconName
  app.component('QPemixSelect', QPemixSelect)
  app.component('QPemixExpansionItem', QPemixExpansionItem)
  const { sm, md, lg, xl } = screenBreakpoints
  Screen.setSizes({ sm, md, lg, xl })

  watchNotchInsets()
}

interface KitPlugin {
  install(kit: { $q: QVueGlobals; parentApp: App }): void
  __installed?: boolean
}

/** Notices and the loading bar are small apps of their own, which a page that waits to be seen gets afterwards. */
export function installNotices(app: App): void {
  for (const plugin of [Notify, LoadingBar] as unknown as KitPlugin[]) {
    plugin.install({ $q: app.config.globalProperties.$q, parentApp: app })
    plugin.__installed = true
  }
  releaseHeldNotices()
}

declare module 'vue' {
  interface ComponentCustomProperties {
    $registerEsc: typeof registerEsc
    $popEsc: typeof popEsc
  }
  interface GlobalComponents {
    QPemixSelect: GlobalComponentConstructor<QSelectProps & { placeholder?: string }, QSelectSlots>
    QPemixExpansionItem: GlobalComponentConstructor<
      QExpansionItemProps,
      Pick<QExpansionItemSlots, 'default' | 'header'>
    >
  }
}
