const parts = (version: string) =>
  version
    .split('.')
    .slice(0, 3)
    .map((part) => Number(part || Number.NaN))

// A part that is missing or no number decides nothing.
export function isUpdateRequired(installed: string, lowest: string) {
  const own = parts(installed)
  for (const [index, required] of parts(lowest).entries()) {
    const part = own[index] ?? Number.NaN
    if (required > part) return true
    if (required < part) return false
  }
  return false
}
