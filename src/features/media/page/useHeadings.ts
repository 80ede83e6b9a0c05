import { onMounted, shallowRef, watch } from 'vue'
import { pageWindow } from '@/core/pageWindow'

export interface Heading {
  id: string
  text: string
  element: Element
}

/** Returns the `h2` headings of a text. They are read from the page again whenever the text changes. */
export function useHeadings(body: () => Element | undefined, text: () => string) {
  // The table of contents is above the text. If it were rendered only after the text, it would push the text down.
  const headings = shallowRef(headingsIn(parse(text())))

  const read = () => (headings.value = headingsIn(body()))
  onMounted(read)
  watch(text, read, { flush: 'post' })

  return headings
}

/** Gives each `h2` of a text an id. The server does this, too, so that the links to them work before hydration. */
export function addHeadingIds(markup: string): string {
  const body = parse(markup)
  headingsIn(body)
  return body?.innerHTML ?? ''
}

const parse = (markup: string) =>
  markup ? new (pageWindow().DOMParser)().parseFromString(markup, 'text/html').body : undefined

function headingsIn(body?: Element): Heading[] {
  const found = Array.from(body?.querySelectorAll('h2') ?? [], (element) => {
    const title = element.textContent.trim()
    element.id ||= title.toLowerCase().replace(/\s/g, '-')
    return { id: element.id, text: title, element }
  })
  // Articles may contain empty headings, left over from editing.
  return found.filter(({ text }) => text)
}
