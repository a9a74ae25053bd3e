// A protected magazine is a film that shows page n at second 2n + 1.

export const secondsPerPage = 2

export const pageCountOf = (duration: number) => Math.max(Math.floor((duration - 2) / 2) || 0, 0)

export const pageAt = (position: number, duration: number) =>
  Math.max(1, Math.min(Math.floor((position - 1) / 2), pageCountOf(duration)))

export function secondOfPage(page: number, duration = Infinity) {
  const second = 2 * page + 1
  return second > duration ? Math.floor(duration) : second
}

/** From where the last page stopped playing, this is the last page's own second. */
export function secondBefore(position: number) {
  const second = Math.floor(position) - secondsPerPage
  return second % 2 ? second : second + 1
}
