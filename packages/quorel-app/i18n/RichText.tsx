import { cloneElement, type ReactElement } from 'react'

interface RichTextProps {
  /** A text with named spans: "Read <linkTag>the help</linkTag>". */
  text: string
  /** The element that each span is put into; a span without one is plain text. */
  components: Record<string, ReactElement>
}

// Splitting by a pattern with two groups gives: plain text, name, span, plain text, name, span …
export function RichText({ text, components }: RichTextProps) {
  const parts = text.split(/<(\w+)>(.*?)<\/\1>/s)
  return parts.map((part, index) => {
    if (index % 3 === 0) return part
    if (index % 3 === 1) return null
    const element = components[parts[index - 1]!]
    return element ? cloneElement(element, { key: index }, part) : part
  })
}
