import { defineAsyncComponent, h, type App, type Plugin } from 'vue'
import {
  QSkeleton,
  Quasar,
  Screen,
  type GlobalComponentConstructor,
  type QExpansionItemProps,
  type QExpansionItemSlots,
  type QSelectProps,
  type QSelectSlots,
} from 'quasar'
import { screenBreakpoints } from './breakpoints'
import { listenToEsc, popEsc, registerEsc } from './escStack'
import { iconSet } from './iconSet'
import { watchNotchInsets } from './notchInsets'
import './styles/main.scss'
import 'virtual:icon-font.css'

/** Names that begin with "fi" are classes of the icon font. */
export function mapIconName(name: string): { cls: string } | undefined {
  return name.startsWith('fi') ? { cls: name } : undefined
}

// Apart from the entry: a screen that shows no list shouldn't wait for the kit's select.
const QPemixSelect = defineAsyncComponent({
  loader: () => import('./controls/QPemixSelect.vue'),
  // It takes over the field's classes.
  loadingComponent: () => h(QSkeleton, { height: '56px' }),
  delay: 0,
})
const QPemixExpansionItem = defineAsyncComponent(() => import('./controls/QPemixExpansionItem.vue'))

/** Prepares the control kit, with the app's icons, sizes and global controls. A server gives it the request. */
export function installControls(app: App, request?: object): void {
  app.config.globalProperties.$registerEsc = registerEsc
  app.config.globalProperties.$popEsc = popEsc

  const options = {
    iconSet,
    config: {
      // Back belongs to the app's own handler, and the room at the screen's edges to its styles.
      cordova: { backButton: false, androidStatusBarPadding: false },
      // The app sets the page's language itself.
      lang: { noHtmlAttrs: true },
    },
  }
  app.use(Quasar as Plugin, options, request)
  app.config.globalProperties.$q.iconMapFn = mapIconName
  app.component('QPemixSelect', QPemixSelect)
  app.component('QPemixExpansionItem', QPemixExpansionItem)
  if (import.meta.env.SSR) return

  listenToEsc()
  keepFieldsPrivate()
  const { sm, md, lg, xl } = screenBreakpoints
  Screen.setSizes({ sm, md, lg, xl })

  watchNotchInsets()
}

/** What people write here is about their health. A browser keeps it for its suggestions, unless it is told not to. */
function keepFieldsPrivate(): void {
  document.addEventListener('focusin', ({ target }) => {
    if (target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement)
      target.autocomplete ||= 'off'
  })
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
