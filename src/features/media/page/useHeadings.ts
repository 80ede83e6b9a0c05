import { onMounted, shallowRef, watch, type WatchSource } from 'vue'

export interface Heading {
  id: string
  text: string
  element: Element
}

/** The second-level headings of a text, read from the page each time it shows another one. */
export function useHeadings(body: () => Element | undefined, text: WatchSource) {
  const headings = shallowRef<Heading[]>([])

  function read() {
    const found = Array.from(body()?.querySelectorAll('h2') ?? [], (element) => {
      const title = element.textContent.trim()
      element.id ||= title.toLowerCase().replace(/\s/g, '-')
      return { id: element.id, text: title, element }
    })
    // Editors leave empty ones behind.
    headings.value = found.filter(({ text }) => text)
  }
  onMounted(read)
  watch(text, read, { flush: 'post' })

  return headings
}
