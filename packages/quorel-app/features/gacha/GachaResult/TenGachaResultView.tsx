import Box from '@mui/material/Box'
import { Button } from 'quorel-ui'
import type { ReactNode } from 'react'
import { fadeIn } from '#/components/layout/FadingIn'
import { useTranslator } from '#/i18n/useTranslator'
import { barArea } from './DrawAgainBar'
import { cellStyles, GachaRevealCell } from './GachaRevealCell'
import { PrizeFacts, PrizePicture, PrizeTitle, prizeColumn } from './prizeParts'
import type { RewardItem } from './reveal'
import { useReveal } from './useReveal'

const rows = [
  [0, 3],
  [3, 7],
  [7, Infinity],
] as const

const cards = { alignSelf: 'center', minHeight: 480, ...cellStyles }
const foot = { gridArea: '2 / 1' }
const unseen = { visibility: 'hidden', opacity: 0 } as const

interface Props {
  rewardItems: readonly RewardItem[]
  bar: ReactNode
  onSelect: (itemId?: string | null) => void
}

export function TenGachaResultView({ rewardItems, bar, onSelect }: Props) {
  const { t } = useTranslator('gachaResult')
  const { cues, now, isSkipped, isOver, skip } = useReveal(rewardItems)
  const cells = cues.map((cue, place) => (
    <GachaRevealCell
      key={cue.appearAt}
      rewardItem={rewardItems[place]!}
      cue={cue}
      phase={isSkipped ? 'still' : now < cue.flipAt ? 'faceDown' : now < cue.finishAt ? 'turning' : 'turned'}
      onSelect={onSelect}
    />
  ))
  const closeUp =
    rewardItems[cues.findIndex(({ closeUp }) => closeUp && closeUp.from <= now && now < closeUp.until)]

  return (
    <>
      <Box sx={cards}>
        {rows.map(([from, to]) => (
          <div
            key={from}
            style={{
              display: 'flex',
              justifyContent: 'center',
              flexWrap: to === Infinity ? 'wrap' : 'nowrap',
            }}
          >
            {cells.slice(from, to)}
          </div>
        ))}
      </Box>
      {closeUp && <FirstTimeRareModal rewardItem={closeUp} />}
      {/* Laid out ahead, so that Skip only has to show it. */}
      <div style={{ ...foot, ...(!isOver && unseen), transition: `opacity ${isSkipped ? 100 : 600}ms` }}>
        {bar}
      </div>
      {!isOver && (
        <Box sx={{ ...barArea, ...foot, zIndex: 3 }}>
          <Button variant="text" size="large" onClick={skip} sx={{ justifySelf: 'end', maxWidth: 144 }}>
            {t('skip')}
          </Button>
        </Box>
      )}
    </>
  )
}

const FirstTimeRareModal = ({ rewardItem }: { rewardItem: RewardItem }) => (
  <Box
    role="status"
    sx={{
      ...prizeColumn,
      position: 'absolute',
      inset: 0,
      zIndex: 2,
      pb: '80px',
      bgcolor: 'background.default',
      animation: `${fadeIn} 400ms`,
    }}
  >
    <PrizePicture
      item={rewardItem.item}
      square={{ width: 220, height: 220 }}
      tall={{ width: 220, height: 352 }}
    />
    <PrizeTitle item={rewardItem.item} />
    <PrizeFacts rewardItem={rewardItem} />
  </Box>
)
