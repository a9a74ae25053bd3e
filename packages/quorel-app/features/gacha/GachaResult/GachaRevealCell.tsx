import ButtonBase from '@mui/material/ButtonBase'
import { keyframes } from '@mui/material/styles'
import { memo } from 'react'
import { FlipCardImageArea } from '#/components/items/FlipCardImageArea'
import { GrowLightFrame, GrowLightWrapper, RareGrowLightFrame } from '#/components/items/rarityGlow'
import { fadeIn } from '#/components/layout/FadingIn'
import { useTranslator } from '#/i18n/useTranslator'
import plainBack from './plainBack.svg'
import { type Cue, type RewardItem, timings } from './reveal'

const slideIn = keyframes({ from: { transform: 'translateY(100%)' } })

/** For the box around the cells: Skip changes all ten at once, and has no time to work out styles for each. */
export const cellStyles = {
  '& [data-phase]': { position: 'relative', flex: '0 1 88px', height: 160 },
  '& .rising': {
    display: 'grid',
    justifyContent: 'center',
    height: 1,
    pt: 2,
    animation: `${slideIn} ${timings.slide}ms ease-in-out var(--appear) backwards`,
  },
  '& .prize': { flexDirection: 'column', gap: 1, animation: `${fadeIn} 5000ms var(--appear) backwards` },
  // A square picture is a card too, of the colours of its back.
  '& [data-face]': { borderRadius: 1, bgcolor: '#39335c', boxShadow: 'inset 0 0 0 1px #cfc9f299' },
  '& .rarityIcon': { transition: 'opacity 300ms' },
  // The card rises from the cell's lower edge; its light may leave the cell.
  '& [data-phase=faceDown]': { overflow: 'hidden', '& .rarityIcon': { opacity: 0 } },
  '& [data-phase=turning]': { zIndex: 1 },
  '& [data-phase=still] :is(.rising, .prize, .turningCard, .rarityIcon)': {
    animation: 'none',
    transition: 'none',
  },
}

interface Props {
  rewardItem: RewardItem
  cue: Cue
  /** `still`: the final picture, without the way there. */
  phase: 'faceDown' | 'turning' | 'turned' | 'still'
  onSelect: (itemId?: string | null) => void
}

export const GachaRevealCell = memo(function GachaRevealCell({ rewardItem, cue, phase, onSelect }: Props) {
  const { t } = useTranslator('gachaResult')
  const { item, itemId } = rewardItem
  const flipped = phase !== 'faceDown'
  const icon = item?.rarityIconImage?.smallUri
  const { front, back: ownBack } = item?.thumbnail ?? {}
  // An item without a back would show its front on both faces, and be no surprise.
  const back = ownBack?.mediumUri || ownBack?.uri ? ownBack : { uri: plainBack }
  const light = { flipped, emphasisRarityId: item?.rarity?.id }

  return (
    <div data-phase={phase} style={{ '--appear': `${cue.appearAt}ms` } as object}>
      <div className="rising">
        <div style={{ position: 'relative' }}>
          {phase === 'still' ? (
            <GrowLightFrame {...light} />
          ) : cue.closeUp ? (
            <RareGrowLightFrame {...light} animationTime={timings.growLight.rare} />
          ) : (
            <GrowLightWrapper {...light} animationTime={timings.growLight.common} />
          )}
          <ButtonBase
            aria-label={(flipped && item?.title) || t('title')}
            onClick={() => onSelect(itemId)}
            className="prize"
          >
            <FlipCardImageArea
              loading={!item}
              flipProps={{ isFlipped: !flipped }}
              imageAreaProps={{ size: 'medium-small', thumbnail: { front, back } }}
            />
            {icon && <img className="rarityIcon" src={icon} alt="" height={24} />}
          </ButtonBase>
        </div>
      </div>
    </div>
  )
})
