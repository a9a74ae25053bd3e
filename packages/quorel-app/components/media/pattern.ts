import { textHash } from '#/shell/device/textHash'

const shapes = [
  (color: string) => `<circle cx="20" cy="20" r="12" fill="${color}"/>`,
  (color: string) => `<path d="M20 4 36 20 20 36 4 20Z" fill="${color}"/>`,
  (color: string) => `<path d="M0 0H20A20 20 0 0 1 0 20ZM40 40H20A20 20 0 0 1 40 20Z" fill="${color}"/>`,
  (color: string) => `<path d="M0 40 20 0 40 40Z" fill="${color}"/>`,
  (color: string) =>
    `<circle cx="0" cy="0" r="16" fill="${color}"/><circle cx="40" cy="40" r="16" fill="${color}"/>`,
  (color: string) => `<path d="M0 0H20V20H0ZM20 20H40V40H20Z" fill="${color}"/>`,
]

/** A repeating geometric picture, always the same for the same text, as a style's background image. */
export function patternOf(seed: string) {
  const hash = textHash(seed)
  const hue = hash % 360
  const shape = shapes[(hash >>> 9) % shapes.length]!
  const svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="150" height="150" viewBox="0 0 240 240">' +
    '<pattern id="tile" width="40" height="40" patternUnits="userSpaceOnUse">' +
    `<path fill="hsl(${hue} 55% 72%)" d="M0 0H40V40H0Z"/>${shape(`hsl(${(hue + 24) % 360} 60% 82%)`)}</pattern>` +
    '<path fill="url(#tile)" d="M0 0H240V240H0Z"/></svg>'
  return `url("data:image/svg+xml,${encodeURIComponent(svg)}")`
}
