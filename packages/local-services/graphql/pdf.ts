const width = 420
const height = 595

const object = (dictionary: string, content?: Buffer) =>
  content
    ? Buffer.concat([
        Buffer.from(`<< ${dictionary} /Length ${content.length} >>\nstream\n`),
        content,
        Buffer.from('\nendstream'),
      ])
    : Buffer.from(`<< ${dictionary} >>`)

/** The size that a JPEG says of itself, in its frame header. */
function sizeOf(picture: Buffer) {
  let at = 2
  while (picture[at + 1]! < 0xc0 || picture[at + 1]! > 0xc2) at += 2 + picture.readUInt16BE(at + 2)
  return `/Width ${picture.readUInt16BE(at + 7)} /Height ${picture.readUInt16BE(at + 5)}`
}

/** A PDF that shows these pictures (JPEG), one a page, again from the first when there are more pages. */
export function pdfOf(pictures: Buffer[], pages = pictures.length) {
  const firstPage = 3 + pictures.length * 2
  const kids = Array.from({ length: pages }, (_, index) => `${firstPage + index} 0 R`)
  const objects = [
    object('/Type /Catalog /Pages 2 0 R'),
    object(`/Type /Pages /Count ${pages} /Kids [${kids.join(' ')}]`),
    ...pictures.flatMap((picture) => [
      object(
        `/Type /XObject /Subtype /Image ${sizeOf(picture)} /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /DCTDecode`,
        picture,
      ),
      object('', Buffer.from(`${width} 0 0 ${height} 0 0 cm /P Do`)),
    ]),
    ...kids.map((_, index) => {
      const picture = 3 + (index % pictures.length) * 2
      return object(
        `/Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Resources << /XObject << /P ${picture} 0 R >> >> /Contents ${picture + 1} 0 R`,
      )
    }),
  ]
  const parts = [Buffer.from('%PDF-1.4\n')]
  let length = parts[0]!.length
  const offsets = objects.map((content, index) => {
    const part = Buffer.concat([Buffer.from(`${index + 1} 0 obj\n`), content, Buffer.from('\nendobj\n')])
    parts.push(part)
    const offset = length
    length += part.length
    return `${String(offset).padStart(10, '0')} 00000 n \n`
  })
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${length}\n%%EOF\n`
  return Buffer.concat([...parts, Buffer.from(table + trailer)])
}
