import type { ImportGraph } from './importGraph'

/** From the ground up. */
const floors = [['types'], ['core', 'plugins'], ['design-system', 'i18n'], ['store'], ['features'], ['app']]

const floorOf = (file: string) =>
  floors.findIndex((folders) => folders.some((folder) => file.startsWith(`src/${folder}/`)))
const featureOf = (file: string) => file.match(/^src\/features\/[^/]+(?=\/)/)?.[0]
/** A feature of the app, or a subject of the local back end. */
const roomOf = (file: string) => featureOf(file) ?? file.match(/^backend\/[^/]+(?=\/)/)?.[0]

/** Tells, a line each, where the imports break the rules of the house. */
export function brokenRules(graph: ImportGraph): string[] {
  const imports = Object.entries(graph).flatMap(([file, others]) => others.map((other) => ({ file, other })))
  const betweenRooms: ImportGraph = {}
  const broken: string[] = []

  for (const { file, other } of imports) {
    if (floorOf(file) >= 0 && floorOf(other) > floorOf(file)) broken.push(`${file} reaches up to ${other}`)

    const feature = featureOf(other)
    if (feature && feature !== featureOf(file) && other !== `${feature}/index.ts`)
      broken.push(`${file} reaches past the index.ts to ${other}`)

    const [from, to] = [roomOf(file), roomOf(other)]
    if (from && to && from !== to) (betweenRooms[from] ??= []).push(to)
  }

  const circles = [...circlesIn(betweenRooms), ...circlesIn(graph)]
  return [...broken, ...circles.map((circle) => `a circle: ${circle.join(' → ')}`)]
}

function circlesIn(graph: ImportGraph): string[][] {
  const circles: string[][] = []
  const seen = new Set<string>()

  function walk(name: string, path: string[]): void {
    if (path.includes(name)) circles.push([...path.slice(path.indexOf(name)), name])
    if (seen.has(name)) return
    seen.add(name)
    for (const next of new Set(graph[name])) walk(next, [...path, name])
  }

  for (const name of Object.keys(graph)) walk(name, [])
  return circles
}
