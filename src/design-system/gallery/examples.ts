import { defineAsyncComponent, type Component } from 'vue'

export interface Example {
  /** The name of the example's file. If the example shows a single component, this is also the component's name. */
  name: string
  tag: string
  /** The gallery's section: the component's folder, such as "cards", or "basics" if it has no folder of its own. */
  group: string
  /** The sample code that the gallery shows above the component. */
  code: string
  component: Component
}

const components = import.meta.glob<{ default: Component }>('./examples/*.vue')
const sources = import.meta.glob<string>('./examples/*.vue', {
  query: '?raw',
  import: 'default',
  eager: true,
})

/** Every file in `examples/` is one entry of the gallery. */
export const examples: Example[] = Object.entries(components)
  .map(([path, load]) => {
    const name = path.replace(/^.*\/|\.vue$/g, '')
    const source = sources[path] ?? ''
    const tag = name.replace(/\B[A-Z]/g, '-$&').toLowerCase()
    return {
      name,
      tag,
      group:
        source.match(`import ${name}\\b.* from '../../(\\w+)/`)?.[1] ??
        (name.startsWith('QPemix') ? 'controls' : 'basics'),
      code: firstUse(source.slice(source.indexOf('<template>') + 10), `${name}|${tag}`),
      component: defineAsyncComponent(load),
    }
  })
  .sort((a, b) => a.group.localeCompare(b.group) || a.name.localeCompare(b.name))

/** Returns the first element with this tag. If there is none, returns the first control of Quasar, or any element. */
function firstUse(template: string, tag: string): string {
  // The element ends with "/>" or with its closing tag.
  const firstOf = (name: string) => template.match(`<(${name})\\b(?:"[^"]*"|[^">])*?(?:/>|>[\\s\\S]*?</\\1>)`)
  const found = firstOf(tag) ?? firstOf('q-[\\w-]+') ?? firstOf('\\w+')
  if (!found) return ''
  const lineStart = template.slice(template.lastIndexOf('\n', found.index), found.index)
  return found[0].replaceAll(lineStart, '\n')
}
