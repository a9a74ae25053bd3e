import { IconButton } from 'quorel-ui'
import { useState } from 'react'
import { ItemVideoModal } from '#/components/players/ItemVideoModal'
import { type OwnedItemBodyProps, OwnedItemFrame, TurnCardButton } from './OwnedItemFrame'

export function VideoItemDetailBody(body: OwnedItemBodyProps) {
  const [isPlayerOpen, setPlayerOpen] = useState(false)
  const item = body.portfolio?.item
  const hasFilm = !!item?.resource
  return (
    <OwnedItemFrame
      {...body}
      onPlay={() => setPlayerOpen(hasFilm)}
      buttons={<TurnCardButton {...body} Front={hasFilm ? IconButton.Video : undefined} />}
    >
      <ItemVideoModal item={item} open={isPlayerOpen} onClose={() => setPlayerOpen(false)} />
    </OwnedItemFrame>
  )
}
