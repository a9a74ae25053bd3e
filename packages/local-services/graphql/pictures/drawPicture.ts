import { hash } from '../samples.ts'

export function drawPicture(path: string) {
  const hue = hash(path) % 360
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 600"><defs><linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop stop-color="hsl(${hue} 80% 65%)"/><stop offset="1" stop-color="hsl(${(hue + 70) % 360} 75% 45%)"/></linearGradient></defs><rect width="600" height="600" fill="url(#g)"/></svg>`
}
