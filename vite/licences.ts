import { readdirSync, readFileSync } from 'node:fs'
import { join, resolve } from 'node:path'
import type { Plugin, Rolldown } from 'vite'

/**
 * Adds `licences.txt`, with the licences of all packages in the build. `always` names packages that can't be recognised
 * in the build. An example is the icon font, since the build contains only a reduced copy of it.
 */
export function licences(...always: string[]): Plugin {
  return {
    name: 'orvia:licences',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const folders = new Set([
          ...always.map((name) => resolve('node_modules', name)),
          ...packagesIn(bundle),
        ])
        const source = [...folders]
          .map(licenceOf)
          .sort()
          .join(`\n\n${'-'.repeat(80)}\n\n`)
        this.emitFile({ type: 'asset', fileName: 'licences.txt', source })
      },
    },
  }
}

function packagesIn(bundle: Rolldown.OutputBundle): string[] {
  const sources = Object.values(bundle).flatMap((file) =>
    file.type === 'chunk' ? file.moduleIds : file.originalFileNames,
  )
  return sources.flatMap((source) => {
    const [folder] = /^.*\bnode_modules\/(@[^/]+\/)?[^/.@][^/]*(?=\/)/.exec(source.replace('\0', '')) ?? []
    return folder ? resolve(folder) : []
  })
}

function licenceOf(folder: string): string {
  const { name, version, license } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'))
  const files = readdirSync(folder).filter((file) => /^(licen[cs]e|copying|notice)(\.(md|txt))?$/i.test(file))
  if (!license && !files.length) throw new Error(`${name} names no licence`)
  const texts = files.map((file) => readFileSync(join(folder, file), 'utf8').trim())
  return [`${name} ${version} (${license ?? 'see below'})`, ...texts].join('\n\n')
}
