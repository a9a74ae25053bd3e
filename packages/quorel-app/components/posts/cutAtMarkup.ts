/** Cuts a text into its parts from `<tag` to `</tag>` and what stands between them. */
export const cutAtMarkup = (text: string, tag: string) =>
  // An end that never comes is looked for once, not again from every start.
  text.split(new RegExp(`(?<=</${tag}>)`, 'i')).flatMap((part) => {
    const start = part.toLowerCase().endsWith(`</${tag}>`) ? part.search(new RegExp(`<${tag}`, 'i')) : -1
    return start < 0 ? part : [part.slice(0, start), part.slice(start)]
  })
