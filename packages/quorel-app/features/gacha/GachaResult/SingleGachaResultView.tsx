import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import type { ReactNode } from 'react'
import { fadeIn } from '#/components/layout/FadingIn'
import { AudioPlayButton } from '#/components/players/AudioPlayButton'
import { PrizeFacts, PrizePicture, PrizeTitle, prizeColumn } from './prizeParts'
import type { RewardItem } from './reveal'

interface Props {
  rewardItem: RewardItem
  bar: ReactNode
  onSelect: (itemId?: string | null) => void
}

export function SingleGachaResultView({ rewardItem, bar, onSelect }: Props) {
  const { item } = rewardItem
  const voice = item?.avatarResources?.voiceResource
  return (
    <>
      <Box sx={{ ...prizeColumn, animation: `${fadeIn} 600ms` }}>
        <ButtonBase aria-label={item?.title ?? undefined} onClick={() => onSelect(item?.id)}>
          <PrizePicture item={item} square={{ width: 280, height: 280 }} tall={{ width: 175, height: 280 }} />
        </ButtonBase>
        <PrizeTitle item={item} />
        {voice && <AudioPlayButton resource={voice} bgcolor="primary.main" color="white" />}
        <PrizeFacts rewardItem={rewardItem} />
      </Box>
      {bar}
    </>
  )
}
