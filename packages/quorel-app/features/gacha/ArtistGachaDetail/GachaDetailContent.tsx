import Stack from '@mui/material/Stack'
import { Suspense } from 'react'
import { onDemand } from '#/components/page'
import { findProductByPlanId } from '#/shell/data/memberships'
import { GachaRemainingCount } from '../draw/GachaRemainingCount'
import { GachaDrawButtons } from './GachaDrawButtons'
import { GachaInfoRow } from './GachaInfoRow'
import { GachaMembershipLabel, GachaMembershipNotice } from './membershipNotices'
import type { GachaDetailState } from './useArtistGachaDetail'
import type { Gacha } from './useGachaDraw'

const GachaGpsArea = onDemand(() => import('./GachaGpsArea'))

/** What stands under the carousel for the gacha that it shows. */
export function GachaDetailContent({ gacha, state }: { gacha: Gacha; state: GachaDetailState }) {
  const { artistId, artist, areaWatch, draw } = state
  const product = findProductByPlanId(artist, gacha.planId)
  const type = product ? 'planOnly' : 'allMembership'
  const isOutside = !!gacha.gpsData && !areaWatch.isInside

  return (
    <Stack spacing={4} sx={{ px: 5, py: 4 }}>
      <GachaInfoRow gacha={gacha} artistId={artistId} />
      {!gacha.isAccessible && (
        <GachaMembershipNotice
          type={type}
          artistId={artistId}
          displayName={artist?.displayName}
          planName={product?.title}
        />
      )}
      {/* The buttons wait for the map, which would else push them away under the finger. */}
      <Suspense>
        {gacha.gpsData && <GachaGpsArea key={gacha.id} area={gacha.gpsData} watch={areaWatch} />}
        <Stack spacing={2}>
          {gacha.isPremium && <GachaMembershipLabel type={type} />}
          <GachaDrawButtons
            gacha={gacha}
            ticketSrc={state.gachaTicket?.thumbnails?.standard?.mediumUri}
            disabled={!gacha.isAccessible || isOutside || draw.roll.gachaRolling}
            onClickTrigger={draw.handleClickGachaTrigger}
          />
          <GachaRemainingCount stock={gacha} disabled={!!gacha.isSoldOut || isOutside} />
        </Stack>
      </Suspense>
    </Stack>
  )
}
