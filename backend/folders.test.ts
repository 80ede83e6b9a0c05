// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, sep } from 'node:path'
import { fileURLToPath } from 'node:url'
import { expect, it } from 'vitest'

const root = dirname(fileURLToPath(import.meta.url))
/**
 * Reduces a path to its first part: "files/zip.ts" gives "files". An import of the root from a
 * subfolder arrives as ".", and counts as "index" like the root's index.ts.
 */
const folderOf = (file: string) => file.split(sep)[0]!.replace(/^(\.|index(\.ts)?)$/, 'index')

/** Which folder imports which, types included. */
const imports = readdirSync(root, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  .flatMap((file) =>
    [...readFileSync(join(root, file), 'utf8').matchAll(/(?:from |import[ (])'(\.[^']*)'/g)].map(
      ([, path]) => ({
        from: folderOf(file),
        to: folderOf(join(dirname(file), path!)),
      }),
    ),
  )
  .filter(({ from, to }) => from !== to)

const importsOf = (folder: string) => [
  ...new Set(imports.filter(({ from }) => from === folder).map(({ to }) => to)),
]

it('keeps the machinery free of subjects', () => {
  expect(['server', 'local', 'files'].map(importsOf)).toEqual([[], ['server'], ['server']])
})

it('has no circle between folders', () => {
  const cleared = new Set<string>()
  // Walks depth first. `way` holds the folders between the start and this one, so meeting one of
  // them again is a circle. A folder in `cleared` was merely reached by a second way and needs no
  // second walk.
  function walk(folder: string, way: string[]) {
    expect(way, `a circle: ${[...way, folder].join(' → ')}`).not.toContain(folder)
    if (cleared.has(folder)) return
    for (const next of importsOf(folder)) walk(next, [...way, folder])
    cleared.add(folder)
  }
  walk('index', [])
  // Without this, the test would also pass if the search had found no imports at all.
  expect(cleared).toContain('people')
})
