import { h, type App, type Plugin } from 'vue'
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
import { listenToArrowKeys } from './arrowKeys'
import { screenBreakpoints } from './breakpoints'
import { listenToEsc, popEsc, registerEsc } from './escStack'
import { iconSet } from './iconSet'
import { highlightOptionsForKeys, supportKeyboards } from './keyboardSupport'
import { lazyPart } from './lazyPart'
import { watchNotchInsets } from './notchInsets'
import './styles/main.scss'
import 'virtual:icon-font.css'

/** Tells Quasar that icon names beginning with "fi" are classes of the icon font. */
export function mapIconName(name: string): { cls: string } | undefined {
  return name.startsWith('fi') ? { cls: name } : undefined
}

// The select is loaded on demand, so that screens without one don't wait for it.
const QPemixSelect = lazyPart(() => import('./controls/QPemixSelect.vue'), {
  // The placeholder inherits the select's classes, so it is laid out the same way.
  loadingComponent: () => h(QSkeleton, { height: '56px' }),
  delay: 0,
})
const QPemixExpansionItem = lazyPart(() => import('./controls/QPemixExpansionItem.vue'))

/**
 * Installs Quasar with the app's icons, breakpoints and global controls. On the server, Quasar detects the visitor's
 * browser from `request`.
 */
export function installControls(app: App, request?: object): void {
  app.config.globalProperties.$registerEsc = registerEsc
  app.config.globalProperties.$popEsc = popEsc

  const options = {
    iconSet,
    config: {
      // Turns off what Quasar does for the phone's back button and status bar, because the app handles them itself.
      cordova: { backButton: false, androidStatusBarPadding: false },
      // Stops Quasar from setting the `lang` attribute of `<html>`, because the app sets it.
      lang: { noHtmlAttrs: true },
    },
  }
  app.use(Quasar as Plugin, options, request)
  app.config.globalProperties.$q.iconMapFn = mapIconName
  app.component('QPemixSelect', QPemixSelect)
  app.component('QPemixExpansionItem', QPemixExpansionItem)
  if (import.meta.env.SSR) return

  supportKeyboards()
  highlightOptionsForKeys()
  listenToEsc()
  listenToArrowKeys()
  keepFieldsPrivate()
  readOptionsAfterTheirField()
  const { sm, md, lg, xl } = screenBreakpoints
  Screen.setSizes({ sm, md, lg, xl })

  watchNotchInsets()
}

/** People write about their health here, so browsers must not store the text for their suggestions. */
function keepFieldsPrivate(): void {
  document.addEventListener('focusin', ({ target }) => {
    if (target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement)
      target.autocomplete ||= 'off'
  })
}

/**
 * Quasar puts a select's list of options at the end of the page. With `aria-owns`, screen readers read it right after
 * the field. If the select opens as a dialog, the list is already below the field.
 */
function readOptionsAfterTheirField(): void {
  new MutationObserver((changes) => {
    for (const { target } of changes) {
      const input = target as Element
      const field = input.closest(':not(.q-select__dialog) > .q-field')
      field?.setAttribute('aria-owns', input.getAttribute('aria-controls') ?? '')
    }
  }).observe(document, { subtree: true, attributeFilter: ['aria-controls'] })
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
