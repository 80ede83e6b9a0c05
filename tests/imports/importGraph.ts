import { readdirSync, readFileSync } from 'node:fs'
import { posix } from 'node:path'
import ts from 'typescript'
import { parse } from 'vue/compiler-sfc'

/**
 * Lists the project files that each file imports, by the file's path. Dynamic imports and imports of types are
 * included.
 */
export type ImportGraph = Record<string, string[]>

/** Test files are left out, because a test may need files from any layer. */
export function readImportGraph(...folders: string[]): ImportGraph {
  const files = folders
    .flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => `${folder}/${file}`))
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /(?<!\.test)\.(ts|vue)$/.test(file))
  return importGraphOf(Object.fromEntries(files.map((file) => [file, readFileSync(file, 'utf8')])))
}

export function importGraphOf(sources: Record<string, string>): ImportGraph {
  function resolve(name: string, from: string): string[] {
    const path = name.startsWith('.') ? posix.join(from, '..', name) : name.replace(/^@\//, 'src/')
    return [path, `${path}.ts`, posix.join(path, 'index.ts')].filter((file) => Object.hasOwn(sources, file))
  }

  return Object.fromEntries(
    Object.entries(sources).map(([file, source]) => {
      const { importedFiles } = ts.preProcessFile(file.endsWith('.vue') ? scriptsOf(source) : source)
      return [file, importedFiles.flatMap(({ fileName }) => resolve(fileName, file))]
    }),
  )
}

function scriptsOf(component: string): string {
  const { script, scriptSetup } = parse(component, { sourceMap: false }).descriptor
  return [script?.content, scriptSetup?.content].join('\n')
}
