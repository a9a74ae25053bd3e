import Box from '@mui/material/Box'
import { DialogButton, InformationModal } from 'quorel-ui'
import { Suspense } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { heightBelowHeader, safeAreaInsets } from '#/components/layout/styleMixins'
import { onDemand, type ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routeNames } from '#/shell/navigation/routes'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { GachaTicketCountBadge, PointCountBadge } from '../countBadges'
import { DrawStage } from '../draw/DrawStage'
import { isPointOnly } from '../draw/drawRules'
import { RollQuestionModal } from '../draw/RollQuestionModal'
import { DrawAgainBar } from './DrawAgainBar'
import { SingleGachaResultView } from './SingleGachaResultView'
import { TenGachaResultView } from './TenGachaResultView'
import type { useGachaResult } from './useGachaResult'

const PrizeModal = onDemand(() => import('./PrizeModal'))

const resultArea = {
  position: 'relative',
  display: 'grid',
  gridTemplate: '1fr auto / 100%',
  minHeight: `min(calc(${heightBelowHeader} - ${safeAreaInsets.safeAreaBottom}), 812px)`,
  overflow: 'clip',
  isolation: 'isolate',
}

export function GachaResultTemplate({ state, ...actions }: ViewProps<typeof useGachaResult>) {
  const { t } = useTranslator('gachaResult')
  const { gacha, cards, count, purse, open, roll } = state
  const { onSelectedItem, onClose } = actions
  const balance =
    gacha && isPointOnly(gacha) ? (
      <PointCountBadge point={purse.balance} />
    ) : (
      <GachaTicketCountBadge ticket={purse.tickets} src={state.ticketSrc} />
    )
  const bar = (
    <DrawAgainBar
      artistId={state.artistId}
      stock={gacha}
      disabled={!state.canDrawAgain}
      onDrawAgain={actions.onDrawAgain}
    />
  )

  return (
    <ArtistThemeProvider artistId={gacha?.artistId ?? undefined}>
      <BaseLayout header={{ title: t('title'), back: true, right: gacha && balance }}>
        <PageMeta title={count === 1 ? routeNames.SingleGachaResult : routeNames.TenGachaResult} />
        <PageState of={state.gachaOrder}>
          <Box sx={resultArea}>
            {cards.length === 1 && (
              <SingleGachaResultView rewardItem={cards[0]!} bar={bar} onSelect={onSelectedItem} />
            )}
            {cards.length > 1 && (
              <TenGachaResultView rewardItems={cards} bar={bar} onSelect={onSelectedItem} />
            )}
          </Box>
        </PageState>
      </BaseLayout>
      {gacha && open && open.kind !== 'prize' && open.kind !== 'soldOut' && (
        <RollQuestionModal
          kind={open.kind}
          gacha={gacha}
          count={count}
          balance={purse.balance}
          gachaRolling={roll.gachaRolling}
          onDraw={actions.onDraw}
          onClose={onClose}
        />
      )}
      <GachaDrawErrorModal open={open?.kind === 'soldOut'} onClose={onClose} />
      <Suspense>
        {open?.kind === 'prize' && <PrizeModal itemId={open.itemId} user={state.user} onClose={onClose} />}
      </Suspense>
      <DrawStage roll={roll} />
    </ArtistThemeProvider>
  )
}

function GachaDrawErrorModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('gachaResult')
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('gachaDrawErrorModalTitle')}
      content={t('gachaDrawErrorModalContent')}
      buttons={<DialogButton onClick={onClose}>{t('close')}</DialogButton>}
    />
  )
}
