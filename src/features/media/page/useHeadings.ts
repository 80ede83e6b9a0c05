import { onMounted, shallowRef, watch } from 'vue'
import { pageWindow } from '@/core/pageWindow'

export interface Heading {
  id: string
  text: string
  element: Element
}

/** The second-level headings of a text, read from the page each time it shows another one. */
export function useHeadings(body: () => Element | undefined, text: () => string) {
  // Their list stands above the text: drawn after it, it would push the text away.
  const headings = shallowRef(headingsIn(parse(text())))

  const read = () => (headings.value = headingsIn(body()))
  onMounted(read)
  watch(text, read, { flush: 'post' })

  return headings
}

const parse = (markup: string) =>
  markup ? new (pageWindow().DOMParser)().parseFromString(markup, 'text/html').body : undefined

function headingsIn(body?: Element): Heading[] {
  const found = Array.from(body?.querySelectorAll('h2') ?? [], (element) => {
    const title = element.textContent.trim()
    element.id ||= title.toLowerCase().replace(/\s/g, '-')
    return { id: element.id, text: title, element }
  })
  // Editors leave empty ones behind.
  return found.filter(({ text }) => text)
}
