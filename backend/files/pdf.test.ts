// @vitest-environment node
import { inflateSync } from 'node:zlib'
import { expect, it } from 'vitest'
import { makePdf } from './pdf'

/** Returns the letters that a PDF can show: an embedded font lists the codes of those that were printed with it. */
async function lettersIn(pdf: File): Promise<string[]> {
  const streams = Buffer.from(await pdf.arrayBuffer())
    .toString('latin1')
    .matchAll(/stream\n(.*?)\nendstream/gs)
  return [...streams]
    .map(([, packed]) => inflateSync(Buffer.from(packed!, 'latin1')).toString())
    .flatMap((text) => text.match(/(?<=beginbfrange).*(?=endbfrange)/s)?.[0].match(/(?<=<)\w{4}(?=>)/g) ?? [])
    .map((code) => String.fromCharCode(parseInt(code, 16)))
}

it('prints the letters of all languages, in the heading and below it', async () => {
  const pdf = await makePdf('ȘΩЖ', ['țăń', 'λїъ'])
  expect(await lettersIn(pdf)).toEqual(expect.arrayContaining([...'ȘΩЖțăńλїъ']))
})
