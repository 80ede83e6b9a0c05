import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite'
import type { Site } from './sites.ts'

/** The files that a start waits for. Each further one would cost time. */
const startFiles = [
  // What the login form needs.
  { name: 'app', tags: ['$initial' as const], priority: 2 },
  // The store, the services, the routes, the frame around the screens, and the two homes that most starts lead to.
  {
    name: 'signedIn',
    test: /src\/(app\/(start|loggedInApp|finishSignIn)\.ts|features\/(clientHome\/ClientHome|specialistHome\/SpecialistHomeTiles)\.vue)/,
    priority: 1,
  },
]

/** One file of what most screens share. A public page, often the only one that is read, needs too little of it. */
const common = { name: 'common', minShareCount: 12 }

/** All that the start may hold of a feature, beside its `index.ts` and `lazy.ts`. */
const featuresInStart = [
  'accounts/accountForm.scss',
  'accounts/login/',
  'accounts/onboarding/postponement.ts',
  'accounts/password/PasswordField.vue',
  'accounts/password/passwordRules.ts',
  'clientHome/ClientHome.vue',
  'clientHome/banners/Hello.vue',
  'clientHome/useArrivalNews.ts',
  'landingPages/paths.ts',
  'language/',
  'specialistHome/',
  'survey/surveyRequests.ts',
  'survey/surveyService.ts',
]

/** Cuts the build so that the app opens quickly, and refuses what would slow that down unnoticed. */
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
    transformIndexHtml: (_, { bundle }) => bundle && fetchAheadWhenSignedIn(bundle, own),
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        for (const chunk of startFiles.map(({ name }) => chunkNamed(name, bundle))) {
          const strangers = chunk.moduleIds.filter(isStranger)
          if (strangers.length) this.error(`The start would wait for:\n${strangers.join('\n')}`)
          // Browsers compile a function when it is first called, and the page waits for each. This mark has them
          // compile the whole file while it loads, beside the page.
          chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`
          keepToAscii(chunk, bundle)
        }
      },
    },
  }
}

/** An `index.ts` only passes names on, so whoever takes one of them doesn't fetch the others. */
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

/** One letter beyond ASCII has the browser decode the whole file the slow way, to twice its size. */
function keepToAscii(chunk: Rolldown.OutputChunk, bundle: Rolldown.OutputBundle): void {
  const hex = (letter: string, digits: number) => letter.codePointAt(0)!.toString(16).padStart(digits, '0')
  chunk.code = chunk.code.replace(/[\x80-\uffff]/g, (letter) => `\\u${hex(letter, 4)}`)
  for (const name of chunk.viteMetadata?.importedCss ?? []) {
    const sheet = bundle[name] as Rolldown.OutputAsset
    sheet.source = String(sheet.source).replace(/\P{ASCII}/gu, (letter) => `\\${hex(letter, 6)} `)
  }
}

function isStranger(id: string): boolean {
  const [, file] = id.split('/src/features/')
  return (
    !!file && !/\/(index|lazy)\.ts$/.test(file) && !featuresInStart.some((known) => file.startsWith(known))
  )
}

/** Has the page ask for the signed-in app's files beside its first script, not after it. */
function fetchAheadWhenSignedIn(bundle: Rolldown.OutputBundle, own: Site): HtmlTagDescriptor[] {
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
  // The app's start leads to an area from any address; the website's public pages can do without.
  const isWanted = own === 'mobile' ? '' : '/^\\/(customer|provider)/.test(location.pathname) && '
  const script = `try {
    if (${isWanted}localStorage.getItem('SSOcookie'))
      for (const link of ${JSON.stringify(links)})
        document.head.append(Object.assign(document.createElement('link'), link, { crossOrigin: '' }))
  } catch {}`
  return [{ tag: 'script', children: script, injectTo: 'head-prepend' }]
}
