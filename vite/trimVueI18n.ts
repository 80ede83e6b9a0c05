import type { Plugin } from 'vite'

const wholeVue = "import * as Vue from 'vue';"

/** Keeps unused code of vue-i18n and Vue out of the build. */
export function trimVueI18n(): Plugin {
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
    // The `import * as Vue` in vue-i18n would keep unused parts of Vue in the build, so it is replaced.
    transform: {
      filter: { id: /vue-i18n\/dist\// },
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
