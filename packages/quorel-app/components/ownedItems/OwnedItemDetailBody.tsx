import { useState } from 'react'
import type { Holding } from '#/components/items/itemRecords'
import { useConfirm } from '#/components/overlays/confirm'
import { ItemResourceViewer } from '#/components/viewer/ItemResourceViewer'
import { useTranslator } from '#/i18n/useTranslator'
import { OwnedItemFrame } from './OwnedItemFrame'
import { ownedBodies } from './ownedBodies'
import type { OwnedBodyProps } from './ownedBodyProps'
import type { OwnedItemActions } from './useOwnedItemActions'

type Props = Omit<OwnedItemActions, 'onClickShare'> &
  Pick<
    OwnedBodyProps,
    | 'user'
    | 'isPreview'
    | 'isFlipped'
    | 'onReverseThumbnail'
    | 'onSetOpenMagazineModal'
    | 'onViewCollectionMagazine'
  > & { portfolio: Holding }

/** The body of the item's type, with what all types open over it. */
export function OwnedItemDetailBody({
  onProtectUserItem,
  onSettingAvatar,
  onSettingWallpaper,
  ...body
}: Props) {
  const { t } = useTranslator('ownedItemDetail')
  const confirm = useConfirm()
  const [viewer, setViewer] = useState<'faces' | 'gallery'>()
  const { portfolio, isFlipped } = body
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
    </>
  )
}
