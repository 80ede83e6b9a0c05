import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite'
import type { Site } from './sites.ts'

/** The chunks that must load before the app shows its first screen. Every further chunk would delay it. */
const startFiles = [
  // This chunk contains everything that the login form needs.
  { name: 'app', tags: ['$initial' as const], priority: 2 },
  // This chunk adds what signed-in users need for their home screen.
  {
    name: 'signedIn',
    test: /src\/(app\/(start|loggedInApp|finishSignIn)\.ts|features\/(clientHome\/ClientHome|specialistHome\/SpecialistHomeTiles)\.vue)/,
    priority: 1,
  },
]

/**
 * The phone app has one chunk with the modules that many screens share. The website has no such chunk, since visitors
 * often open only one public page, which needs few of these modules.
 */
const common = { name: 'common', minShareCount: 12 }

/**
 * The files of `src/features` that may load before the app shows its first screen. Each feature's `index.ts` and
 * `lazy.ts` may, too.
 */
const featuresInStart = [
  'accounts/accountForm.scss',
  'accounts/login/',
  'accounts/onboarding/postponement.ts',
  'accounts/password/PasswordField.vue',
  'accounts/password/passwordRules.ts',
  'clientHome/ClientHome.vue',
  'clientHome/banners/Hello.vue',
  'clientHome/useArrivalParameters.ts',
  'landingPages/paths.ts',
  'language/',
  'specialistHome/',
  'survey/surveyRequests.ts',
  'survey/surveyService.ts',
]

/**
 * Splits the build into chunks so that the app opens quickly. The build fails if the chunks that load first contain
 * features that aren't in `featuresInStart`, because these would delay the start.
 */
export function quickStart(own: Site): Plugin {
  return {
    name: 'orvia:quick-start',
    apply: (_, { command, isSsrBuild }) => command === 'build' && !isSsrBuild,
    config: () => ({
      build: {
        modulePreload: { polyfill: false },
        rolldownOptions: {
          output: { codeSplitting: { groups: [...startFiles, ...(own === 'mobile' ? [common] : [])] } },
        },
      },
    }),
    transformIndexHtml: (_, { bundle }) =>
      bundle && [
        refetchLostFiles,
        ...(own === 'website' ? [startWhenOnline] : []),
        preloadWhenSignedIn(bundle, own),
      ],
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        for (const chunk of startFiles.map(({ name }) => chunkNamed(name, bundle))) {
          const unexpected = chunk.moduleIds.filter(isUnexpected)
          if (unexpected.length) this.error(`The start would wait for:\n${unexpected.join('\n')}`)
          // `allFunctionsCalledOnLoad` tells Chromium to compile the whole file while it loads. Otherwise, the page
          // would wait whenever a function is called for the first time.
          chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`
          keepToAscii(chunk, bundle)
        }
      },
    },
  }
}

/**
 * Marks each feature's `index.ts` as free of side effects, since it only exports names of other files. A file that
 * imports one of the names then doesn't load the others.
 */
export const leanIndexes = (): Plugin => ({
  name: 'orvia:lean-indexes',
  apply: 'build',
  transform: {
    filter: { id: /\/src\/features\/[^/]+\/index\.ts$/ },
    handler: () => ({ moduleSideEffects: false }),
  },
})

const chunkNamed = (name: string, bundle: Rolldown.OutputBundle) =>
  Object.values(bundle).find((file) => file.type === 'chunk' && file.name === name) as Rolldown.OutputChunk

/**
 * Escapes all characters beyond ASCII. A single such character makes browsers decode the whole file more slowly, and to
 * twice its size.
 */
function keepToAscii(chunk: Rolldown.OutputChunk, bundle: Rolldown.OutputBundle): void {
  const hex = (letter: string, digits: number) => letter.codePointAt(0)!.toString(16).padStart(digits, '0')
  chunk.code = chunk.code.replace(/[\x80-\uffff]/g, (letter) => `\\u${hex(letter, 4)}`)
  for (const name of chunk.viteMetadata?.importedCss ?? []) {
    const sheet = bundle[name] as Rolldown.OutputAsset
    sheet.source = String(sheet.source).replace(/\P{ASCII}/gu, (letter) => `\\${hex(letter, 6)} `)
  }
}

function isUnexpected(id: string): boolean {
  const [, file] = id.split('/src/features/')
  return (
    !!file && !/\/(index|lazy)\.ts$/.test(file) && !featuresInStart.some((known) => file.startsWith(known))
  )
}

/**
 * Safari remembers that a preloaded script failed to load, and doesn't request it again, not even after a reload. A
 * `fetch` of the same URL makes Safari forget the failure. A lost stylesheet loads again when its element is put back
 * into the page. Vite only hears of the second failure, after which it gives up the script that needs the styles. These
 * events don't bubble, so the listener is a capturing one.
 */
const refetchLostFiles: HtmlTagDescriptor = {
  tag: 'script',
  children: `addEventListener('error', (event) => {
    const { target } = event
    if (target.rel === 'modulepreload') fetch(target.href).catch(() => {})
    if (target.rel === 'stylesheet' && !target.wasLost) {
      event.stopImmediatePropagation()
      target.wasLost = true
      target.replaceWith(target)
    }
  }, true)`,
  injectTo: 'head-prepend',
}

/**
 * Loads a page again that couldn't start without a connection, as soon as the browser is online. The page may still be
 * out of reach then, and the browser would show its own error page instead. What a visitor has typed into a
 * server-rendered page would be lost.
 */
const startWhenOnline: HtmlTagDescriptor = {
  tag: 'script',
  children: `addEventListener('online', async () => {
    const { ok } = await fetch(location, { method: 'HEAD' }).catch(() => ({}))
    const hasStarted = document.querySelector('#app').__vue_app__
    if (ok && !hasStarted && !window.earlyInput?.texts.size) location.reload()
  })`,
  injectTo: 'head-prepend',
}

/**
 * Adds a script to the page that preloads the app's files for signed-in users. Otherwise, these files would load only
 * after the page's first script.
 */
function preloadWhenSignedIn(bundle: Rolldown.OutputBundle, own: Site): HtmlTagDescriptor {
  const { fileName, viteMetadata } = chunkNamed('signedIn', bundle)
  const icons = Object.keys(bundle).filter((file) => /\/icons-[\w-]+\.woff2$/.test(file))
  const links = [
    { rel: 'modulepreload', href: `/${fileName}` },
    ...[...(viteMetadata?.importedCss ?? [])].map((file) => ({
      rel: 'preload',
      as: 'style',
      href: `/${file}`,
    })),
    ...icons.map((file) => ({ rel: 'preload', as: 'font', href: `/${file}` })),
  ]
  // On the website, only the pages under /customer and /provider need the files for signed-in users.
  const isWanted = own === 'mobile' ? '' : '/^\\/(customer|provider)/.test(location.pathname) && '
  const script = `try {
    if (${isWanted}localStorage.getItem('SSOcookie'))
      for (const link of ${JSON.stringify(links)})
        document.head.append(Object.assign(document.createElement('link'), link, { crossOrigin: '' }))
  } catch {}`
  return { tag: 'script', children: script, injectTo: 'head-prepend' }
}
