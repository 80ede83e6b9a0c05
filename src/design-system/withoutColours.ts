const properties = ['color', 'caret-color', '-webkit-text-fill-color', 'background']

/** Browsers copy a page's colours along with its text. On our white, the text of a dark page couldn't be read. */
export function withoutColours(html: string): string {
  const { body } = new DOMParser().parseFromString(html, 'text/html')
  for (const element of body.querySelectorAll<HTMLElement>('[style], [color], [bgcolor]')) {
    for (const property of properties) element.style.removeProperty(property)
    element.removeAttribute('color')
    element.removeAttribute('bgcolor')
  }
  // The parser drops white space before the first word.
  return html.match(/^\s*/)![0] + body.innerHTML
}
