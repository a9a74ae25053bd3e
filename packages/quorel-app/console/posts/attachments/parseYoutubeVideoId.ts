const forms = [
  /^https:\/\/(?:www\.)?youtube\.com\/watch\?v=([\w-]+)/,
  // The id alone: "watch", or "shorts" with a segment behind it, names a kind of page.
  /^https:\/\/youtube\.com\/(?!watch(?![\w-]))([\w-]+)(?![\w-]|\/[^?#])/,
  /^https:\/\/youtu\.be\/([\w-]+)/,
]

/** The empty text when the address names no video. */
export const parseYoutubeVideoId = (address: string) =>
  forms.map((form) => form.exec(address)?.[1]).find(Boolean) ?? ''
