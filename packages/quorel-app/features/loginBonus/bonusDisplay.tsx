import { GachaTicketThumbnail, Icons } from 'quorel-ui'
import { BonusType } from '#/api/enumerations/missions'
import type { Bonus } from './bonusDay'

const goldCoin = {
  display: 'block',
  width: 1,
  height: 1,
  color: '#f5b400',
  // The letter is cut out of the coin.
  background: 'radial-gradient(circle closest-side, #fff 70%, transparent 70%)',
}

/** How many of what a bonus gives. The icon fills the box that it is put in. */
export function bonusDisplay({ type, metadata }: Bonus) {
  if (type === BonusType.GachaTicket) {
    const picture = metadata?.gachaTicket?.thumbnails?.standard?.smallUri
    return { typeName: type, count: metadata?.count ?? 0, icon: <GachaTicketThumbnail src={picture} /> }
  }
  if (type === BonusType.Point) {
    return { typeName: type, count: metadata?.point ?? 0, icon: <Icons.Point sx={goldCoin} /> }
  }
}
