import { createHash } from 'node:crypto'
import { readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import type { Plugin } from 'vite'

/**
 * Turns each `name.scene.svg` into a complete SVG file, by adding the shared figures to which its `<use>` elements
 * refer. `#logo-<code>` is a partner's logo, which is centred in the width and height of its `<use>`.
 */
export function drawings(figuresFile: string, logosFolder: string): Plugin {
  let isBuild = false

  return {
    name: 'orvia:drawings',
    enforce: 'pre',
    configResolved: ({ command }) => void (isBuild = command === 'build'),
    load: {
      filter: { id: /\.scene\.svg$/ },
      handler(file) {
        this.addWatchFile(figuresFile)
        const figures = new Map([...figuresIn(readFileSync(figuresFile, 'utf8')), ...logosIn(logosFolder)])
        const source = withFigures(readFileSync(file, 'utf8'), figures)
        const hash = createHash('sha256').update(source).digest('hex').slice(0, 8)
        const fileName = `assets/${basename(file, '.scene.svg')}-${hash}.svg`
        if (isBuild) this.emitFile({ type: 'asset', fileName, source })
        const address = isBuild ? `/${fileName}` : `data:image/svg+xml,${encodeURIComponent(source)}`
        return { code: `export default ${JSON.stringify(address)}`, moduleType: 'js' }
      },
    },
  }
}

/** Finds the shared pictures in `figures.svg`. Each is a `<g id="…">` that is indented by four spaces. */
export const figuresIn = (source: string) =>
  new Map(
    [...source.matchAll(/^ {4}<g id="([\w-]+)"[^]*?^ {4}<\/g>/gm)].map(([figure, name]) => [name!, figure]),
  )

const logosIn = (folder: string) =>
  new Map(
    readdirSync(folder).map((file) => {
      const name = `logo-${basename(file, '.svg')}`
      const logo = readFileSync(join(folder, file), 'utf8')
      return [name, logo.replace(/<svg[^>]*(?= viewBox)/, `<symbol id="${name}"`).replace('/svg', '/symbol')]
    }),
  )

export function withFigures(drawing: string, figures: Map<string, string>): string {
  const placed = new Set<string>()
  function collect(source: string) {
    for (const [, name] of source.matchAll(/<use href="#([\w-]+)"/g)) {
      if (placed.has(name!) || source.includes(`id="${name}"`)) continue
      const figure = figures.get(name!)
      if (!figure) throw new Error(`There is no figure "${name}"`)
      placed.add(name!)
      collect(figure)
    }
  }
  collect(drawing)
  const definitions = [...placed].map((name) => figures.get(name)).join('')
  return drawing
    .replace(/<svg[^>]*>/, `$&<defs>${definitions}</defs>`)
    .replace(/<!--[^]*?-->/g, '')
    .replace(/\s+/g, ' ')
    .replace(/> </g, '><')
}
