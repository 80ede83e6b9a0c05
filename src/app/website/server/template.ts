import { transformHtmlTemplate } from '@unhead/vue/server'
import type { RenderedPage } from './renderPage'

const place = '<div id="app"></div>'

/**
 * Records what a visitor taps and types until the page is hydrated. `replayEarlyInput` then repeats it, so recorded taps
 * don't reach the components that are hydrated already. After a tap on a label, the browser also clicks the label's
 * field. This click isn't recorded.
 */
const earlyInput = `<script>
  window.earlyInput = {
    page: location.pathname,
    texts: new Map(),
    handleEvent(event) { this[event.type](event) },
    click(event) {
      if (event.target.closest('a[href], summary, .q-notification')) return (this.tap = undefined)
      event.stopPropagation()
      if (event.target !== this.tap?.closest('label')?.control) this.tap = event.target
    },
    input({ target }) { if (target.type !== 'password') this.texts.set(target, target.value) },
    submit(event) { event.preventDefault(); event.stopPropagation() },
  }
  for (const type of ['click', 'input', 'submit']) addEventListener(type, earlyInput, true)
</script>`

/** Visitors can read a server-rendered page without its scripts, so these load after its pictures and fonts. */
const lowPriority = 'fetchpriority="low"'

/** Returns a function that puts a server-rendered page into `emptyPage`, the website's built `index.html`. */
export function createTemplate(emptyPage: string, files: Record<string, string[]>) {
  if (!emptyPage.includes(place)) throw new Error(`The page has no ${place}`)

  /** HTML tags that load a page's styles and scripts. The page can't show without its styles, so they come first. */
  function linksTo(sources: Set<string>): string {
    const needed = new Set([...sources].flatMap((source) => files[source] ?? []))
    const missing = [...needed].filter((file) => !emptyPage.includes(file))
    const styles = missing.filter((file) => file.endsWith('.css'))
    const scripts = missing.filter((file) => file.endsWith('.js'))
    return [
      ...styles.map((file) => `<link rel="stylesheet" crossorigin href="${file}">`),
      ...scripts.map((file) => `<link rel="modulepreload" ${lowPriority} crossorigin href="${file}">`),
    ].join('')
  }

  return function fillTemplate({ html, head, bodyClasses, sources, state }: RenderedPage): string {
    head.push({ bodyAttrs: { class: bodyClasses, 'data-server-rendered': '' } })
    const content = `${earlyInput}<div id="app">${html}</div><script id="initial-state" type="application/json">${state}</script>`
    const page = emptyPage
      .replaceAll('<script type="module"', `$& ${lowPriority}`)
      .replace(place, () => content)
      .replace('</head>', () => `${linksTo(sources)}</head>`)
    return transformHtmlTemplate(head, page)
  }
}
