import { ItemType } from '#/api/enumerations/items'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { MoreMenu } from '#/console/shared/MoreMenu'
import { usePublicLink } from '#/console/shared/usePublicLink'
import { generatePath, routes } from '#/shell/navigation/routes'
import { ConsoleItemActionBar } from './ConsoleItemActionBar'
import { ConsoleItemDetailBody } from './ConsoleItemDetailBody'
import { ConsoleTicketSheet } from './ConsoleTicketSheet'
import { bodyOf } from './itemBodies'
import type { ConsoleItemDetailProps } from './useConsoleItemDetail'

export function ConsoleItemDetailTemplate(props: ConsoleItemDetailProps) {
  const { state, onToggleActive, onToggleSelling, onRemove } = props
  const { status, data: item } = state.item
  const { Player } = bodyOf(item?.type)
  const isReading = state.isPlaying && item?.type === ItemType.Magazine
  const hasBar = (status === 'loading' || status === 'ready') && !isReading
  const actionBar = <ConsoleItemActionBar {...{ item, onToggleActive, onToggleSelling, onRemove }} />

  return (
    <ConsolePage
      back={routes.ConsoleItems}
      backType="modal"
      subject={item?.title}
      headerHidden={isReading}
      actions={item && <ConsoleItemOptionMenu itemId={item.id} artistId={state.artistId} />}
      bottomBar={hasBar && actionBar}
      sx={{ '& > main': { display: 'flex', flexDirection: 'column' } }}
    >
      <PageState of={state.item} placeholder={<ConsoleItemDetailBody />}>
        <ConsoleItemDetailBody
          item={item}
          onPlay={Player && props.onPlay}
          onOpenTicketSheet={props.onOpenTicketSheet}
        />
      </PageState>
      {item && Player && <Player item={item} open={state.isPlaying} onClose={props.onClosePlayer} />}
      {item?.type === ItemType.Ticket && <ConsoleTicketSheet {...props} item={item} actionBar={actionBar} />}
    </ConsolePage>
  )
}

function ConsoleItemOptionMenu(params: { itemId: string; artistId: string }) {
  const entries = usePublicLink(generatePath(routes.ArtistStoreItemDetail, params), { outside: true })
  return <MoreMenu inHeader entries={entries} />
}
