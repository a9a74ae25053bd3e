import { startTransition, useCallback, useState } from 'react'
import type { Holding } from '#/components/items/itemRecords'
import { useConfirm } from '#/components/overlays/confirm'
import { ItemResourceViewer } from '#/components/viewer/ItemResourceViewer'
import { useTranslator } from '#/i18n/useTranslator'
import { isIssuingNft } from './holdingFacts'
import { NftIssuingNoticeModal } from './notices'
import { OwnedItemFrame } from './OwnedItemFrame'
import { ownedBodies } from './ownedBodies'
import type { OwnedBodyProps } from './ownedBodyProps'
import type { OwnedItemActions } from './useOwnedItemActions'

type Props = Omit<OwnedItemActions, 'onClickShare'> &
  Pick<OwnedBodyProps, 'user' | 'isPreview' | 'onSetOpenMagazineModal' | 'onViewCollectionMagazine'> & {
    portfolio: Holding
  }

/** The body of the item's type, with what all types open over it. */
export function OwnedItemDetailBody({
  onProtectUserItem,
  onSettingAvatar,
  onSettingWallpaper,
  ...body
}: Props) {
  const { t } = useTranslator('ownedItemDetail')
  const confirm = useConfirm()
  const [isFlipped, setFlipped] = useState(false)
  const turnCard = useCallback(() => startTransition(() => setFlipped((was) => !was)), [])
  const [viewer, setViewer] = useState<'faces' | 'gallery'>()
  // The notice comes again with new data, for as long as the issuing lasts.
  const [toldOf, setToldOf] = useState<Holding>()
  const { portfolio } = body
  const { type, isDrm, thumbnail, images } = portfolio.item ?? {}
  const Body = (type && ownedBodies[type]) || OwnedItemFrame

  const askToProtect = () =>
    void confirm({
      title: t('protectedModalTitle'),
      content: t('protectedModalContent'),
      okText: t('ok'),
      cancelText: t('close'),
      run: onProtectUserItem,
    })

  return (
    <>
      <Body
        {...body}
        isFlipped={isFlipped}
        onReverseThumbnail={turnCard}
        onOpenFullScreen={() => setViewer('faces')}
        onOpenMultipleImage={() => setViewer('gallery')}
        onClickProtectUserItem={portfolio.isUserProtected ? onProtectUserItem : askToProtect}
        onSetAvatar={onSettingAvatar}
        onSetWallpaper={onSettingWallpaper}
      />
      <ItemResourceViewer
        {...{ isDrm, thumbnail, images, isFlipped }}
        open={!!viewer}
        showMultipleImage={viewer === 'gallery'}
        onClose={() => setViewer(undefined)}
      />
      <NftIssuingNoticeModal
        open={isIssuingNft(portfolio) && toldOf !== portfolio}
        onClose={() => setToldOf(portfolio)}
      />
    </>
  )
}
