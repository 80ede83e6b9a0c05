import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { quasar } from '@quasar/vite-plugin'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import { localBackend } from './backend/server/vitePlugin.ts'
import packageInfo from './package.json' with { type: 'json' }
import { drawings } from './vite/drawings.ts'
import { gallery } from './vite/gallery.ts'
import { iconFont } from './vite/iconFont.ts'
import { quasarStyles } from './vite/quasarStyles.ts'
import { trimVueI18n } from './vite/trimVueI18n.ts'
import { licences } from './vite/licences.ts'
import { isWebsiteCatalog, localeTexts, loginCatalogs, phoneTexts } from './vite/localeTexts.ts'
import { buildConstants } from './vite/buildConstants.ts'
import { leanIndexes, quickStart } from './vite/quickStart.ts'
import { sites, type Site } from './vite/sites.ts'

const buildKind: Site = process.env.BUILD_KIND === 'website' ? 'website' : 'mobile'

// Unit tests need the texts of both builds, since they also mount components of the website.
const isPhoneApp = buildKind === 'mobile' && !process.env.VITEST

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

// The app stores read the version there, so the app must report the same one.
const [, version] = /<widget[^>]* version="([^"]+)"/.exec(readFileSync(here('cordova/config.xml'), 'utf8'))!

const appInfo = {
  version,
  id: 'ro.pemix.app',
  name: 'Orvia',
  description: packageInfo.description,
  platform: process.env.APP_PLATFORM ?? 'android',
  codePushedVersion: process.env.CODE_PUSHED_VERSION,
  buildNumber: process.env.BUILD_NUMBER,
}

export default defineConfig(({ isSsrBuild }) => ({
  plugins: [
    localeTexts(here('src/i18n/catalogs'), {
      without: (folder) => isPhoneApp && isWebsiteCatalog(folder),
      only: isPhoneApp ? phoneTexts : {},
      forLogin: process.env.VITEST ? undefined : loginCatalogs,
    }),
    gallery(),
    drawings(here('src/design-system/pictures/figures.svg'), here('src/core/partners/logos')),
    quickStart(buildKind),
    leanIndexes(),
    trimVueI18n(),
    iconFont(buildKind, here('src'), here('backend')),
    licences('@flaticon/flaticon-uicons'),
    quasarStyles(here('src/design-system/styles/_quasar.scss')),
    // Vue passes attributes on only to a component's single root element. A comment before it would be a second root.
    vue({ template: { compilerOptions: { comments: false } } }),
    // This follows `vue()`, which needs the imports of `isWebsite` and `isMobileApp` that this plugin removes.
    buildConstants(buildKind),
    localBackend(),
    // This follows the local back end, which must answer its own paths on every host.
    sites(buildKind),
    quasar({
      sassVariables: here('src/design-system/styles/quasar-variables.scss'),
      // `vitest related` compiles each file for two environments at once, and would add Quasar's imports twice.
      astAutoImport: !process.env.VITEST,
      runMode: isSsrBuild ? 'ssr-server' : buildKind === 'website' ? 'ssr-client' : 'web-client',
    }),
  ],
  // The website's server is bundled into one file with all its packages, except for jsdom, which can't be bundled.
  ssr: isSsrBuild ? { noExternal: true, external: ['jsdom'] } : {},
  resolve: { alias: { '@': here('src') } },
  // The `public` folder has the website's icons, to which the heads of its pages link.
  publicDir: buildKind === 'website' && 'public',
  define: {
    __BUILD_KIND__: JSON.stringify(buildKind),
    __APP_INFO__: JSON.stringify(appInfo),
    // Quasar must check whether a page was server-rendered, since some of the website's pages aren't.
    __QUASAR_SSR_PWA__: true,
    // Otherwise the server would read NODE_ENV when it runs, and deployments often forget to set it.
    ...(isSsrBuild && { 'process.env.NODE_ENV': '"production"' }),
  },
  build: {
    target: 'es2022',
    // The chunk that the app's start needs is larger than Vite's limit on purpose: one file loads faster than many.
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      input: isSsrBuild
        ? { server: here('src/app/website/server/index.ts') }
        : [
            buildKind === 'website' ? 'website.html' : 'index.html',
            'customer-videoconference.html',
            'provider-videoconference.html',
          ].map(here),
      // A module that one build imports dynamically may be a static import in the other, so Vite needn't warn of it.
      checks: { ineffectiveDynamicImport: false, bundlerTimings: false },
    },
  },
  test: {
    environment: 'happy-dom',
    // Since version 25, Node has a `localStorage` of its own, which would hide that of the tests' page. Older versions
    // may not know this option, and then refuse to start with it.
    execArgv: ['--no-experimental-webstorage'].filter((option) =>
      process.allowedNodeEnvironmentFlags.has(option),
    ),
    include: ['{src,backend,shell,vite,tests}/**/*.test.ts'],
    setupFiles: ['tests/support/setup.ts'],
    // The first test of a screen must wait until all its modules are compiled, which takes long on a busy machine.
    testTimeout: 20_000,
    // Only failing tests show their console output.
    silent: 'passed-only',
    restoreMocks: true,
    unstubGlobals: true,
    unstubEnvs: true,
  },
}))
