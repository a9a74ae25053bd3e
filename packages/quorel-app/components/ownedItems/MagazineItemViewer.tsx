import { useState } from 'react'
import type { Holding } from '#/components/items/itemRecords'
import { PrepaidPointChargeSheet } from '#/components/points/PrepaidPointChargeSheet'
import { MagazineReader } from '#/components/readers/MagazineReader'
import type { ReaderProps } from '#/components/readers/readerProps'
import { useTrackWithKey } from '#/shell/services/analytics'

interface MagazineItemViewerProps
  extends Pick<ReaderProps, 'onClose' | 'point' | 'purchasingItem' | 'onBuyItem' | 'onClickShare'> {
  portfolio?: Holding | null
}

/** The reader of an owned magazine, with the points for its next story. Drawn only while it is open. */
export default function MagazineItemViewer({
  portfolio,
  point = 0,
  onClickShare,
  ...reader
}: MagazineItemViewerProps) {
  const track = useTrackWithKey()
  const [isCharging, setCharging] = useState(false)
  const item = portfolio?.item

  async function share() {
    const event = { artistId: item?.issuedArtist?.id, itemId: item?.id, name: 'magazineViewer' }
    track('click_share', event)
    await onClickShare?.()
    track('click_shareMethod', event)
  }

  return (
    <>
      <MagazineReader
        {...reader}
        open
        item={item}
        point={point}
        onOpenPointCharge={() => setCharging(true)}
        onClickShare={share}
      />
      <PrepaidPointChargeSheet
        open={isCharging}
        onClose={() => setCharging(false)}
        pageName="ownedItemDetail"
        purchasePageName="magazineViewer"
      />
    </>
  )
}
