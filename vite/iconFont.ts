/*
 * Serves a virtual stylesheet that holds one `::before` rule per icon, read from the package's own
 * CSS. While developing, it lists all icons and points at the package's font file. A build instead
 * scans the folders for icon names, cuts the font down to their characters, and points at that
 * smaller file in the cache. `configResolved` must run before `load`, which depends on `isBuild`.
 */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import { websiteOnly } from './buildConstants.ts'
import type { Site } from './sites.ts'

const name = 'virtual:icon-font.css'
const fontFolder = '@flaticon/flaticon-uicons/css'
const fontFile = (file: string) => createRequire(import.meta.url).resolve(`${fontFolder}/${file}`)

type Icon = [name: string, code: string]

/**
 * Provides the icon font's classes ("fi-rr-check" …). The package has thousands of icons, so a build contains only
 * those whose names it finds in the given folders. There, always write an icon's name in full, or it will be missing.
 */
export function iconFont(own: Site, ...folders: string[]): Plugin {
  const smallFont = `node_modules/.cache/orvia/${own}/icons.woff2`
  let isBuild = false
  return {
    name: 'orvia:icon-font',
    configResolved: ({ command }) => {
      isBuild = command === 'build'
    },
    // The `\0` prefix keeps other plugins from looking for a file of this name, so `load` answers
    // only to the prefixed id.
    resolveId: (id) => (id === name ? `\0${name}` : undefined),
    async load(id) {
      if (id !== `\0${name}`) return
      const source = readFileSync(fontFile('regular/rounded.css'), 'utf8')
      const font = source.match(/uicons-regular-rounded-\w+\.woff2/)?.[0]
      const icons = [...source.matchAll(/\.(fi-rr-[a-z0-9-]+):before\{content:"\\(\w+)"\}/g)].map(
        ([, icon, code]): Icon => [icon!, code!],
      )
      if (!font || !icons.length) throw new Error(`No icons found in ${fontFolder}`)
      if (!isBuild) return iconStyles(icons, `${fontFolder}/${font}`)

      const { default: subsetFont } = await import('subset-font')
      const named = namesIn(folders, own)
      // A name that the package lacks stops the build. This also catches names put together in
      // code: `fi-rr-arrow-${side}` is found as "fi-rr-arrow-".
      const missing = [...named].filter((name) => !icons.some(([icon]) => icon === name))
      if (missing.length) throw new Error(`${fontFolder} has no icon ${missing.join(', ')}`)
      const used = icons.filter(([icon]) => named.has(icon))
      // The CSS gives hexadecimal codes, but the subsetter wants the characters themselves: "f101"
      // becomes the character U+F101.
      const signs = used.map(([, code]) => String.fromCodePoint(parseInt(code, 16))).join('')
      mkdirSync(join(smallFont, '..'), { recursive: true })
      writeFileSync(
        smallFont,
        await subsetFont(readFileSync(fontFile(font)), signs, { targetFormat: 'woff2' }),
      )
      return iconStyles(used, `/${smallFont}`)
    },
  }
}

/**
 * The phone app skips files that match `websiteOnly`, so icons named only there stay out of its
 * font.
 */
function namesIn(folders: string[], own: Site): Set<string> {
  const texts = folders.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.(ts|vue|json|scss)$/.test(file))
      .map((file) => join(folder, file))
      .filter((file) => own === 'website' || !websiteOnly.test(file))
      .map((file) => readFileSync(file, 'utf8')),
  )
  return new Set(texts.flatMap((text) => text.match(/fi-rr-[a-z0-9-]+/g) ?? []))
}

function iconStyles(icons: Icon[], font: string): string {
  return [
    `@font-face { font-family: icons; font-display: block; src: url('${font}') format('woff2') }`,
    `[class^='fi-rr-']::before, [class*=' fi-rr-']::before { font: 400 1em/1 icons; -webkit-font-smoothing: antialiased }`,
    ...icons.map(([icon, code]) => `.${icon}::before { content: '\\${code}' }`),
  ].join('\n')
}
