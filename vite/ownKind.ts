import type { Plugin } from 'vite'
import type { Site } from './sites.ts'

const kinds = ['isMobileApp', 'isWebsite']
const kindImport = /import\s*\{([^}]*)\}\s*from\s*['"]@\/core\/build['"]/g

/** No phone should carry them. */
export const websiteOnly =
  /\/src\/(app\/website|features\/(appDownload|business|contactForm|landingPages|partners|website))\/|flag-icons/

/**
 * Leaves out of a build what its sources keep for the other kind with `isWebsite ? … : …`. That must happen before the
 * imports are followed, and a constant from another file is known too late. So the two names lose their import, and are
 * filled in as text.
 */
export function ownKind(own: Site): Plugin {
  return {
    name: 'orvia:own-kind',
    apply: 'build',
    config: () => ({
      define: { isMobileApp: String(own === 'mobile'), isWebsite: String(own === 'website') },
    }),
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
      const strangers = modules.filter(([id, { renderedLength }]) => renderedLength && websiteOnly.test(id))
      if (own === 'mobile' && strangers.length)
        this.error(`The phone app would carry:\n${strangers.map(([id]) => id).join('\n')}`)
    },
  }
}
