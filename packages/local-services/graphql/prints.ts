import { renderSVG } from 'uqr'
import type { Row } from './types.ts'

export const printOf = (serial: Row<'ItemSerial'>) => serial.metadata?.wallpaper?.print

/** Gives a copy of a wallpaper the code that a convenience store prints it with. */
export function addPrintCode(serial: Row<'ItemSerial'>, expiredAt: number) {
  const contentsCode = crypto.randomUUID().replaceAll('-', '').slice(0, 10).toUpperCase()
  const uri = `data:image/svg+xml,${encodeURIComponent(renderSVG(contentsCode, { border: 2 }))}`
  serial.metadata = { ...serial.metadata, wallpaper: { print: { contentsCode, expiredAt, qrcode: { uri } } } }
  return serial
}
