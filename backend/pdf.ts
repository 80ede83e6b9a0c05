/** A one-page PDF with a line of text for each entry, the first one large. Plain letters only. */
export function makePdf(lines: string[]): string {
  // Brackets and backslashes need a backslash inside a PDF string. Since only plain letters
  // remain, one character is one byte, and the lengths and offsets below rely on that.
  const escaped = lines.map((line) => line.replace(/[^ -~]/g, '?').replace(/[\\()]/g, '\\$&'))
  const drawn = escaped.map((line, place) => `/F ${place ? 12 : 24} Tf (${line}) Tj 0 -32 Td`).join('\n')
  const text = `BT 60 760 Td\n${drawn}\nET`
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ]

  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    // The offset is taken before the object is appended. The first is 9, the length of the header
    // line, written as 0000000009.
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  // Counts the free entry 0 too, so five objects give 6.
  const size = objects.length + 1
  return (
    file +
    `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}` +
    `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  )
}
