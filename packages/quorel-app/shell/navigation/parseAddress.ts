/** The address that a text is, or null. The browsers' own way to ask is newer than the oldest we serve. */
export function parseAddress(text: string | null | undefined, base?: string) {
  if (!text) return null
  try {
    return base ? new URL(text, base) : new URL(text)
  } catch {
    return null
  }
}
