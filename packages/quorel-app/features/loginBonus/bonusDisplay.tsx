import { GachaTicketThumbnail, Icons } from 'quorel-ui'
import { BonusType } from '#/api/enumerations/missions'
import type { Bonus } from './bonusDay'

/** How many of what a bonus gives. The icon fills the box that it is put in. */
export function bonusDisplay({ type, metadata }: Bonus) {
  if (type === BonusType.GachaTicket) {
    const picture = metadata?.gachaTicket?.thumbnails?.standard?.smallUri
    return { typeName: type, count: metadata?.count ?? 0, icon: <GachaTicketThumbnail src={picture} /> }
  }
  if (type === BonusType.Point) {
    const icon = <Icons.Point sx={{ display: 'block', width: 1, height: 1 }} />
    return { typeName: type, count: metadata?.point ?? 0, icon }
  }
}
