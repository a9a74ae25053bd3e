import { IconButton } from 'quorel-ui'
import { useCallback, useState } from 'react'
import { ItemAudioPlayerModal } from '#/components/players/ItemAudioPlayerModal'
import { type OwnedItemBodyProps, OwnedItemFrame, TurnCardButton } from './OwnedItemFrame'

export function AudioItemDetailBody(body: OwnedItemBodyProps) {
  const [isPlayerOpen, setPlayerOpen] = useState(false)
  const closePlayer = useCallback(() => setPlayerOpen(false), [])
  return (
    <OwnedItemFrame
      {...body}
      onPlay={() => setPlayerOpen(true)}
      buttons={<TurnCardButton {...body} Front={IconButton.AudioOn} />}
    >
      <ItemAudioPlayerModal item={body.portfolio?.item} open={isPlayerOpen} onClose={closePlayer} />
    </OwnedItemFrame>
  )
}
