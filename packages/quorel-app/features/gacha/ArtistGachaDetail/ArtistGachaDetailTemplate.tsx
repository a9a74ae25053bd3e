import Box from '@mui/material/Box'
import { ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { LowerParts } from '#/components/layout/LowerParts'
import { PageMeta } from '#/components/layout/PageMeta'
import { onDemand, type ViewProps } from '#/components/page'
import { PrepaidPointBalanceChip } from '#/components/points/PrepaidPointBalanceChip'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { GachaTicketPurchaseChip } from '../countBadges'
import { isPointOnly } from '../draw/drawRules'
import { GachaCarousel } from './GachaCarousel'
import { GachaDetailContent } from './GachaDetailContent'
import { GachaDetailSkeleton } from './GachaDetailSkeleton'
import type { GachaDetailState, useArtistGachaDetail } from './useArtistGachaDetail'

const GachaOverlays = onDemand(() => import('./GachaOverlays'))

export function ArtistGachaDetailTemplate({
  state,
  handleAfterChange,
  onStep,
}: ViewProps<typeof useArtistGachaDetail>) {
  const { t } = useTranslator('gachaDetail')
  const name = state.currentGacha.data?.name
  return (
    <ArtistTabPage title={name || t('title')} right={<GachaHeaderBalance {...state} />} {...state.tab}>
      {state.index > 0 && <PageMeta title={[name]} />}
      <PageState of={state.currentGacha} placeholder={<GachaDetailSkeleton />}>
        {(gacha) => (
          <>
            <GachaCarousel
              gachas={state.gachas}
              index={state.index}
              onAfterChange={handleAfterChange}
              onStep={onStep}
            />
            <GachaDetailContent gacha={gacha} state={state} />
          </>
        )}
      </PageState>
      <LowerParts>{state.isSigned && <GachaOverlays {...state} />}</LowerParts>
    </ArtistTabPage>
  )
}

function GachaHeaderBalance({
  user,
  currentGacha: { data: gacha },
  gachaTicket,
  purse,
  draw,
}: GachaDetailState) {
  const { t } = useTranslator('ticketCharge')
  const { prepaidPoint } = runtimeConfig.modules
  if (!user || !gacha?.isAccessible) return null
  if (isPointOnly(gacha) && prepaidPoint)
    return <PrepaidPointBalanceChip point={purse.balance} onClick={draw.openChargeSheet} />
  return (
    <Box role="group" aria-label={t('gachaTicket')} sx={{ display: 'flex' }}>
      <GachaTicketPurchaseChip
        ticket={purse.tickets}
        src={gachaTicket?.thumbnails?.standard?.smallUri}
        isPurchasable={gachaTicket?.isPurchasable && prepaidPoint?.chargeable}
        onPurchase={draw.openTicketSheet}
      />
    </Box>
  )
}
