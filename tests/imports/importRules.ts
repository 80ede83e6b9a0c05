import type { ImportGraph } from './importGraph'

/** The layers of `src`, from the lowest up. A file may import from its own layer and from lower ones. */
const layers = [['types'], ['core', 'plugins'], ['design-system', 'i18n'], ['store'], ['features'], ['app']]

const layerOf = (file: string) =>
  layers.findIndex((folders) => folders.some((folder) => file.startsWith(`src/${folder}/`)))
const featureOf = (file: string) => file.match(/^src\/features\/[^/]+(?=\/)/)?.[0]
/** Returns the feature of the app that contains the file, or the folder of the local back end. */
const unitOf = (file: string) => featureOf(file) ?? file.match(/^backend\/[^/]+(?=\/)/)?.[0]

/** Lists the imports that break a rule, one line each. */
export function brokenRules(graph: ImportGraph): string[] {
  const imports = Object.entries(graph).flatMap(([file, others]) => others.map((other) => ({ file, other })))
  const betweenUnits: ImportGraph = {}
  const broken: string[] = []

  for (const { file, other } of imports) {
    if (layerOf(file) >= 0 && layerOf(other) > layerOf(file))
      broken.push(`${file} imports from a higher layer: ${other}`)

    const feature = featureOf(other)
    if (feature && feature !== featureOf(file) && other !== `${feature}/index.ts`)
      broken.push(`${file} imports past a feature's index.ts: ${other}`)

    const [from, to] = [unitOf(file), unitOf(other)]
    if (from && to && from !== to) (betweenUnits[from] ??= []).push(to)
  }

  const cycles = [...cyclesIn(betweenUnits), ...cyclesIn(graph)]
  return [...broken, ...cycles.map((cycle) => `an import cycle: ${cycle.join(' → ')}`)]
}

function cyclesIn(graph: ImportGraph): string[][] {
  const cycles: string[][] = []
  const seen = new Set<string>()

  function walk(name: string, path: string[]): void {
    if (path.includes(name)) cycles.push([...path.slice(path.indexOf(name)), name])
    if (seen.has(name)) return
    seen.add(name)
    for (const next of new Set(graph[name])) walk(next, [...path, name])
  }

  for (const name of Object.keys(graph)) walk(name, [])
  return cycles
}
