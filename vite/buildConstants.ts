import type { Plugin } from 'vite'
import type { Site } from './sites.ts'

const kinds = ['isMobileApp', 'isWebsite']
const kindImport = /import\s*\{([^}]*)\}\s*from\s*['"]@\/core\/build['"]/g

/** The source files and packages that mustn't be part of the phone app. */
export const websiteOnly =
  /\/src\/(app\/website|features\/(appDownload|business|contactForm|landingPages|partners|website))\/|flag-icons/

/**
 * Leaves the website's code out of the phone app, and the phone app's code out of the website. The plugin replaces
 * `isWebsite` and `isMobileApp` with `true` or `false`, so that the bundler removes the code that never runs. This must
 * happen before the bundler follows the imports in that code. A constant from another file would be known too late.
 */
export function buildConstants(own: Site): Plugin {
  return {
    name: 'orvia:own-kind',
    apply: 'build',
    config: () => ({
      define: { isMobileApp: String(own === 'mobile'), isWebsite: String(own === 'website') },
    }),
    // Removes the imports of `isWebsite` and `isMobileApp`, because `define` doesn't replace imported names.
    transform: {
      filter: { code: '@/core/build' },
      handler: (code) =>
        code.replace(kindImport, (_, names: string) => {
          const others = names.split(',').filter((name) => !kinds.includes(name.trim()))
          return `import {${others}} from '@/core/build'`
        }),
    },
    generateBundle(_, bundle) {
      const modules = Object.values(bundle).flatMap((file) =>
        file.type === 'chunk' ? Object.entries(file.modules) : [],
      )
      const websiteFiles = modules.filter(
        ([id, { renderedLength }]) => renderedLength && websiteOnly.test(id),
      )
      if (own === 'mobile' && websiteFiles.length)
        this.error(`The phone app would carry:\n${websiteFiles.map(([id]) => id).join('\n')}`)
    },
  }
}
