// The first type of an extension, and the first extension of a type, is the one that files get.
const types: [extension: string, ...mimeTypes: string[]][] = [
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['png', 'image/png'],
  ['heic', 'image/heic'],
  ['gif', 'image/gif'],
  ['webp', 'image/webp'],
  ['mp3', 'audio/mpeg', 'audio/mp3'],
  ['wav', 'audio/wav', 'audio/x-wav'],
  ['m4a', 'audio/x-m4a', 'audio/mp4'],
  ['mp4', 'video/mp4'],
  ['mov', 'video/quicktime'],
  ['webm', 'video/webm'],
  ['pdf', 'application/pdf'],
  ['csv', 'text/csv'],
]

/** The type for an extension or a format word: "jpeg" and "image/jpeg" are the same. */
export const toMimeType = (type: string) =>
  type.includes('/')
    ? type
    : (types.find(([extension]) => extension === type.toLowerCase().replace('.', ''))?.[1] ?? '')

export const toExtension = (type: string) =>
  types.find(([, ...mimeTypes]) => mimeTypes.includes(toMimeType(type)))?.[0] ?? ''

/** Browsers go by what the system has registered, so a CSV may call itself a spreadsheet. The name knows. */
export const typeOfFile = ({ name, type }: { name: string; type: string }) =>
  toMimeType(/\.(\w+)$/.exec(name)?.[1] ?? '') || type
