import { GachaTicketThumbnail } from 'quorel-ui'
import { BonusType } from '#/api/enumerations/missions'
import { GoldCoin } from '#/components/rewards/BonusCard'
import type { Bonus } from './bonusDay'

/** How many of what a bonus gives. The icon fills the box that it is put in. */
export function bonusDisplay({ type, metadata }: Bonus) {
  if (type === BonusType.GachaTicket) {
    const picture = metadata?.gachaTicket?.thumbnails?.standard?.smallUri
    return { typeName: type, count: metadata?.count ?? 0, icon: <GachaTicketThumbnail src={picture} /> }
  }
  if (type === BonusType.Point) {
    return { typeName: type, count: metadata?.point ?? 0, icon: <GoldCoin /> }
  }
}
