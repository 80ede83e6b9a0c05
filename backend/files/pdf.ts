import { createRequire } from 'node:module'
import { buffer } from 'node:stream/consumers'
import type PdfKit from 'pdfkit'

// Not `import()`: what loads the back end into Vite's servers is closed by the time a request arrives.
const require = createRequire(import.meta.url)

/** The fonts that every reader brings along lack "ș", Greek and Cyrillic. */
const font = (name: string) => require.resolve(`dejavu-fonts-ttf/ttf/${name}.ttf`)

/** A heading and paragraphs, on as many A4 pages as they need. */
export async function makePdf(title: string, paragraphs: string[]): Promise<File> {
  // Heavy, so no start of the server waits for it.
  const Pdf: typeof PdfKit = require('pdfkit')
  const pdf = new Pdf({ size: 'A4', margin: 60, font: font('DejaVuSans'), info: { Title: title } })

  pdf.font(font('DejaVuSans-Bold'), 20).text(title, { paragraphGap: 16 })
  pdf.font(font('DejaVuSans'), 11)
  for (const paragraph of paragraphs) pdf.text(paragraph, { lineGap: 3, paragraphGap: 8 })
  pdf.end()
  return new File([new Uint8Array(await buffer(pdf))], `${title}.pdf`, { type: 'application/pdf' })
}
