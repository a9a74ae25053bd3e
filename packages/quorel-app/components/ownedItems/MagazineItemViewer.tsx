import { type ComponentType, Suspense, useState } from 'react'
import type { Holding } from '#/components/items/itemRecords'
import { PrepaidPointChargeSheet } from '#/components/points/PrepaidPointChargeSheet'
import { ComingReader } from '#/components/readers/ComingReader'
import { type ReaderKind, readerKind } from '#/components/readers/readerKind'
import type { ReaderProps } from '#/components/readers/readerProps'
import { CenteredLoading } from '#/components/states/CenteredLoading'
import { useTrackWithKey } from '#/shell/services/analytics'

const readers: Record<ReaderKind, ComponentType<ReaderProps>> = {
  protected: ComingReader,
  manga: ComingReader,
  pdf: ComingReader,
}

export interface MagazineItemViewerProps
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
  if (!item) return <CenteredLoading />
  const Reader = readers[readerKind(item)]

  async function share() {
    const event = { artistId: item?.issuedArtist?.id, itemId: item?.id, name: 'magazineViewer' }
    track('click_share', event)
    await onClickShare?.()
    track('click_shareMethod', event)
  }

  return (
    <>
      <Suspense fallback={<CenteredLoading />}>
        <Reader
          {...reader}
          open
          item={item}
          resource={item.resource}
          resourceUrl={item.resource?.uri ?? ''}
          direction={item.metadata?.magazine?.pageDirection ?? 'left'}
          point={point}
          onOpenPointCharge={() => setCharging(true)}
          onClickShare={share}
        />
      </Suspense>
      <PrepaidPointChargeSheet
        open={isCharging}
        onClose={() => setCharging(false)}
        pageName="ownedItemDetail"
        purchasePageName="magazineViewer"
      />
    </>
  )
}
