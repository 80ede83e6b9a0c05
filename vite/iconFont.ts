import { readdirSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import type { Plugin } from 'vite'

const name = 'virtual:icon-font.css'
const fontPackage = '@flaticon/flaticon-uicons/css'
const styleSheet = createRequire(import.meta.url).resolve(`${fontPackage}/regular/rounded.css`)

/**
 * The icon font's classes ("fi-rr-check" …). Its own style sheet has thousands: the build takes only those that
 * the sources in the given folders name. Write an icon's name in full, so that it is found.
 */
export function iconFont(...folders: string[]): Plugin {
  let isBuild = false
  return {
    name: 'orvia:icon-font',
    configResolved: ({ command }) => {
      isBuild = command === 'build'
    },
    resolveId: (id) => (id === name ? `\0${name}` : undefined),
    load(id) {
      if (id !== `\0${name}`) return
      const named = isBuild ? namesIn(folders) : undefined
      return iconStyles(readFileSync(styleSheet, 'utf8'), (icon) => !named || named.has(icon))
    },
  }
}

function namesIn(folders: string[]): Set<string> {
  const texts = folders.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.(ts|vue|json|scss)$/.test(file))
      .map((file) => readFileSync(join(folder, file), 'utf8')),
  )
  return new Set(texts.flatMap((text) => text.match(/fi-rr-[a-z0-9-]+/g) ?? []))
}

export function iconStyles(source: string, isWanted: (icon: string) => boolean): string {
  const font = source.match(/uicons-regular-rounded-\w+\.woff2/)?.[0]
  const codes = [...source.matchAll(/\.(fi-rr-[a-z0-9-]+):before\{content:("[^"]+")\}/g)]
  if (!font || !codes.length) throw new Error(`No icons found in ${styleSheet}`)
  return [
    `@font-face { font-family: icons; font-display: block; src: url('${fontPackage}/${font}') format('woff2') }`,
    `[class^='fi-rr-']::before, [class*=' fi-rr-']::before { font: 400 1em/1 icons; -webkit-font-smoothing: antialiased }`,
    ...codes.flatMap(([, icon = '', code]) =>
      isWanted(icon) ? `.${icon}::before { content: ${code} }` : [],
    ),
  ].join('\n')
}
