import type { Plugin } from 'vite'

const wholeVue = "import * as Vue from 'vue';"

/** Leaves out of the start's script what vue-i18n would bring along unused. */
export function leanTranslator(): Plugin {
  return {
    name: 'orvia:lean-translator',
    apply: 'build',
    config: () => ({
      define: {
        __VUE_I18N_FULL_INSTALL__: true,
        __VUE_I18N_LEGACY_API__: false,
        __INTLIFY_PROD_DEVTOOLS__: false,
        __INTLIFY_DROP_MESSAGE_COMPILER__: false,
      },
    }),
    // It takes the whole of Vue to look for one name of the next version, and so nothing of Vue could be left out.
    transform: {
      filter: { id: /vue-i18n\/dist\/vue-i18n\.mjs$/ },
      handler(code) {
        if (!code.includes(wholeVue))
          this.error(`vue-i18n no longer says "${wholeVue}": look at what it takes now`)
        return code.replace(
          wholeVue,
          "import { getCurrentInstance as ofVue } from 'vue'; const Vue = { getCurrentInstance: ofVue };",
        )
      },
    },
  }
}
