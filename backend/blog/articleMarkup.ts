type Mark = [begins: string, write: (lines: string[]) => string]

/** What a block begins with, and how the blog's editor stores it. */
const marks: Mark[] = [
  ['## ', ([heading]) => `<h2>${heading}</h2>`],
  ['- ', (items) => `<ul>${items.map((item) => `<li>${item}</li>`).join('')}</ul>`],
  ['> ', ([quote]) => `[mk_blockquote align="left"]${quote}[/mk_blockquote]`],
  ['', (lines) => `<p>${lines.join(' ')}</p>`],
]

/** An empty line ends a block. */
export const articleMarkup = (text: string) =>
  text
    .split(/\n{2,}/)
    .map((block) => {
      const [begins, write] = marks.find(([begins]) => block.startsWith(begins))!
      return write(block.split('\n').map((line) => line.slice(begins.length)))
    })
    .join('\n')
