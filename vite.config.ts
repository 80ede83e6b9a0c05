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
import { leanTranslator } from './vite/leanTranslator.ts'
import { licences } from './vite/licences.ts'
import { localeTexts, loginCatalogs, phoneTexts, websiteCatalogs } from './vite/localeTexts.ts'
import { ownKind } from './vite/ownKind.ts'
import { leanIndexes, quickStart } from './vite/quickStart.ts'
import { sites, type Site } from './vite/sites.ts'

const buildKind: Site = process.env.BUILD_KIND === 'website' ? 'website' : 'mobile'

// Unit tests mount the website's parts too, and any screen without starting the app.
const isPhoneApp = buildKind === 'mobile' && !process.env.VITEST

const appInfo = {
  version: packageInfo.version,
  id: 'ro.pemix.app',
  name: 'Orvia',
  description: packageInfo.description,
  platform: process.env.APP_PLATFORM ?? 'android',
  codePushedVersion: process.env.CODE_PUSHED_VERSION,
  buildNumber: process.env.BUILD_NUMBER,
}

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

export default defineConfig(({ isSsrBuild }) => ({
  plugins: [
    localeTexts(here('src/i18n/catalogs'), {
      without: isPhoneApp ? websiteCatalogs : [],
      only: isPhoneApp ? phoneTexts : {},
      forLogin: process.env.VITEST ? undefined : loginCatalogs,
    }),
    gallery(),
    drawings(here('src/design-system/pictures/figures.svg'), here('src/core/partners/logos')),
    quickStart(buildKind),
    leanIndexes(),
    leanTranslator(),
    iconFont(buildKind, here('src'), here('backend')),
    licences('@flaticon/flaticon-uicons'),
    quasarStyles(here('src/design-system/styles/_quasar.scss')),
    // A comment ahead of a component's root would be a second root, and take its label and its rules away.
    vue({ template: { compilerOptions: { comments: false } } }),
    // After it: a template finds a name by its import.
    ownKind(buildKind),
    localBackend(),
    // The back end comes first: it answers on every host.
    sites(buildKind),
    quasar({
      sassVariables: here('src/design-system/styles/quasar-variables.scss'),
      // `vitest related` compiles a file for two environments at once, and would get its imports twice.
      astAutoImport: !process.env.VITEST,
      runMode: isSsrBuild ? 'ssr-server' : buildKind === 'website' ? 'ssr-client' : 'web-client',
    }),
  ],
  // The server is one file beside the packages that no bundle can hold.
  ssr: isSsrBuild ? { noExternal: true, external: ['jsdom'] } : {},
  resolve: { alias: { '@': here('src') } },
  // The website's icons, at the addresses that its pages' heads name.
  publicDir: buildKind === 'website' && 'public',
  define: {
    __BUILD_KIND__: JSON.stringify(buildKind),
    __APP_INFO__: JSON.stringify(appInfo),
    // Not each page of the website was drawn by its server.
    __QUASAR_SSR_PWA__: true,
    // Vite leaves it to a server's environment, which mostly forgets it.
    ...(isSsrBuild && { 'process.env.NODE_ENV': '"production"' }),
  },
  build: {
    target: 'es2022',
    // What a start needs comes in one file on purpose.
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      input: isSsrBuild
        ? { server: here('src/app/website/server/index.ts') }
        : [
            buildKind === 'website' ? 'website.html' : 'index.html',
            'customer-videoconference.html',
            'provider-videoconference.html',
          ].map(here),
      // What one build fetches later, the other may need at once.
      checks: { ineffectiveDynamicImport: false, bundlerTimings: false },
    },
  },
  test: {
    environment: 'happy-dom',
    include: ['{src,backend,shell,vite,tests}/**/*.test.ts'],
    setupFiles: ['tests/support/setup.ts'],
    // The first test of a screen waits for all its files, which takes a while on a busy machine.
    testTimeout: 20_000,
    // What a failing test has printed still shows.
    silent: 'passed-only',
    restoreMocks: true,
    unstubGlobals: true,
  },
}))
