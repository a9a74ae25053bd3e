import { Button, IconButton } from 'quorel-ui'
import type { ComponentType } from 'react'
import type { ItemType } from '#/api/enumerations/items'
import { roundButton, SoundOrTurnButton, TurnCardButton } from '#/components/ownedItems/OwnedItemFrame'
import { AudioPlayButton } from '#/components/players/AudioPlayButton'
import { ItemAudioPlayerModal } from '#/components/players/ItemAudioPlayerModal'
import { ItemVideoModal } from '#/components/players/ItemVideoModal'
import { ConsoleMagazineViewer } from '#/components/readers/ConsoleMagazineViewer'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import type { DetailItem } from './useConsoleItemDetail'

interface ControlProps {
  item: DetailItem
  isFlipped: boolean
  onReverseThumbnail: () => void
  onOpenTicketSheet?: () => void
}

interface ItemBody {
  /** Stands under the item's head. */
  Control: ComponentType<ControlProps>
  /** Opened by the play button on the card's back. */
  Player?: ComponentType<{ item: DetailItem; open: boolean; onClose: () => void }>
}

const audio: ItemBody = {
  Control: (card) => <TurnCardButton {...card} Front={IconButton.AudioOn} />,
  Player: ItemAudioPlayerModal,
}

const itemBodies: Partial<Record<ItemType, ItemBody>> = {
  avatar: { Control: AvatarControl },
  magazine: {
    Control: (card) => <TurnCardButton {...card} Front={IconButton.MagazineOn} />,
    Player: ConsoleMagazineViewer,
  },
  merch: { Control: MerchControl },
  ticket: { Control: TicketControl },
  video: {
    Control: (card) => <TurnCardButton {...card} Front={card.item.resource ? IconButton.Video : undefined} />,
    Player: ItemVideoModal,
  },
  wallpaper: {
    Control: (card) => <SoundOrTurnButton {...card} sound={card.item.wallpaperResources?.audioResource} />,
  },
}

export const bodyOf = (type?: ItemType | null) => (type && itemBodies[type]) || audio

// An artist has no avatar to set: the button only shows what an owner gets.
function AvatarControl({ item }: ControlProps) {
  const { t } = useTranslator('consoleItemDetail')
  const voice = item.avatarResources?.voiceResource
  return (
    <>
      {voice && <AudioPlayButton resource={voice} bgcolor={roundButton.bgcolor} color={roundButton.color} />}
      <Button size="large" fullWidth>
        {t('avatarButtonWord')}
      </Button>
    </>
  )
}

function MerchControl() {
  const { t } = useTranslator('consoleItemDetail')
  return (
    <Button variant="outlined" href={routes.ConsoleDeliveryManagement}>
      {t('merchButtonWord')}
    </Button>
  )
}

function TicketControl({ onOpenTicketSheet }: ControlProps) {
  const { t } = useTranslator('consoleItemDetail')
  return <IconButton.Ticket {...roundButton} aria-label={t('ticketInfoTitle')} onClick={onOpenTicketSheet} />
}
