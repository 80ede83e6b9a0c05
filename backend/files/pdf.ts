import { createRequire } from 'node:module'
import { buffer } from 'node:stream/consumers'
import type PdfKit from 'pdfkit'

// `import()` fails here, because the module runner that loads the back end into Vite's servers is closed before the
// first request arrives.
const require = createRequire(import.meta.url)

/**
 * The standard fonts of PDF readers lack "ș", Greek and Cyrillic letters, so the documents embed a font that has them.
 */
const font = (name: string) => require.resolve(`dejavu-fonts-ttf/ttf/${name}.ttf`)

/** Creates a PDF with a heading and paragraphs, on as many A4 pages as they need. */
export async function makePdf(title: string, paragraphs: string[]): Promise<File> {
  // This library is slow to load, so it is loaded with the first PDF and not when the server starts.
  const Pdf: typeof PdfKit = require('pdfkit')
  const pdf = new Pdf({ size: 'A4', margin: 60, font: font('DejaVuSans'), info: { Title: title } })

  pdf.font(font('DejaVuSans-Bold'), 20).text(title, { paragraphGap: 16 })
  pdf.font(font('DejaVuSans'), 11)
  for (const paragraph of paragraphs) pdf.text(paragraph, { lineGap: 3, paragraphGap: 8 })
  pdf.end()
  return new File([new Uint8Array(await buffer(pdf))], `${title}.pdf`, { type: 'application/pdf' })
}
