type Mark = [begins: string, write: (lines: string[]) => string]

/**
 * The marks that begin a block in the sample articles, and the HTML or shortcode that the app receives for the block.
 */
const marks: Mark[] = [
  ['## ', ([heading]) => `<h2>${heading}</h2>`],
  ['- ', (items) => `<ul>${items.map((item) => `<li>${item}</li>`).join('')}</ul>`],
  ['> ', ([quote]) => `[mk_blockquote align="left"]${quote}[/mk_blockquote]`],
  ['', (lines) => `<p>${lines.join(' ')}</p>`],
]

/** Turns an article's text into markup. An empty line ends a block. */
export const articleMarkup = (text: string) =>
  text
    .split(/\n{2,}/)
    .map((block) => {
      const [begins, write] = marks.find(([begins]) => block.startsWith(begins))!
      return write(block.split('\n').map((line) => line.slice(begins.length)))
    })
    .join('\n')
