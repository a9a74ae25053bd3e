import { IconButton } from 'quorel-ui'
import type { ComponentType } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import type { ItemType } from '#/schema/types.generated'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { AudioItemDetailBody } from './AudioItemDetailBody'
import { OwnedItemFrame, roundButton, SoundOrTurnButton, TurnCardButton } from './OwnedItemFrame'
import type { OwnedBodyProps } from './ownedBodyProps'
import { OwnedTicketBody } from './ticket/OwnedTicketBody'
import { VideoItemDetailBody } from './VideoItemDetailBody'
import { WallpaperItemDetailBody } from './WallpaperItemDetailBody'

/** What the page of an owned item shows for each type. */
export const ownedBodies: Record<ItemType, ComponentType<OwnedBodyProps>> = {
  image: OwnedItemFrame,
  audio: AudioItemDetailBody,
  video: VideoItemDetailBody,
  magazine: MagazineItemDetailBody,
  avatar: AvatarItemDetailBody,
  wallpaper: WallpaperItemDetailBody,
  merch: MerchItemDetailBody,
  ticket: OwnedTicketBody,
}

function MagazineItemDetailBody({
  onSetOpenMagazineModal,
  onViewCollectionMagazine,
  ...body
}: OwnedBodyProps) {
  return (
    <OwnedItemFrame
      {...body}
      onPlay={() => {
        onSetOpenMagazineModal(true)
        onViewCollectionMagazine?.()
      }}
      buttons={<TurnCardButton {...body} Front={IconButton.MagazineOn} />}
    />
  )
}

function AvatarItemDetailBody({ onSetAvatar, ...body }: OwnedBodyProps) {
  const { t } = useTranslator('ownedItemDetail')
  return (
    <OwnedItemFrame
      {...body}
      buttons={
        <>
          <SoundOrTurnButton {...body} sound={body.portfolio?.item?.avatarResources?.voiceResource} />
          <IconButton.Avatar {...roundButton} aria-label={t('avatarButtonWord')} onClick={onSetAvatar} />
        </>
      }
    />
  )
}

function MerchItemDetailBody(body: OwnedBodyProps) {
  const { router } = useRouteNavigation()
  const onClickMerch = () => router.push(generatePath(routes.DeliveryManagement))
  return <OwnedItemFrame {...body} actions={{ onClickMerch }} />
}
