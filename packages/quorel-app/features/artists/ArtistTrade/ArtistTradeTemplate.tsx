import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { CampaignModal, CautionText, Fade, Icons } from 'quorel-ui'
import { useState } from 'react'
import { ArtistMenuButton, ArtistTabPage } from '#/components/layout/ArtistTabPage'
import { SectionBox } from '#/components/layout/boxes'
import { FloatingButton } from '#/components/layout/FloatingButton'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { useLoginGate } from '#/components/login/loginGate'
import { StorageImage } from '#/components/media/StorageImage'
import type { ViewProps } from '#/components/page'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { TradeBoxCard, TradeBoxCardSkeleton } from '#/components/trades/TradeBoxCard'
import { TradeList } from '#/components/trades/TradeList'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { GuideButton } from '../GuideButton'
import type { useArtistTrade } from './useArtistTrade'

type Props = ViewProps<typeof useArtistTrade>
type SectionProps = Pick<Props, 'state'> & { myUserId?: string }

export function ArtistTradeTemplate({ state, ...actions }: Props) {
  const { t } = useTranslator('artistTrade')
  const { viewer } = state.tab
  const { user } = viewer
  const hasNews = !!(
    user?.hasUnappliedDeliveryItems ||
    user?.hasWaitingPaymentItems ||
    user?.unreadNotificationCount
  )
  return (
    <ArtistTabPage
      {...state.tab}
      title={t('title')}
      left={user ? <ArtistMenuButton viewer={viewer} badge={hasNews} /> : null}
      right={<GuideButton title={t('howToTrade')} picture="artistTradeInfo" />}
    >
      {(user || state.isViewerAwaited) && <MyTradesSection state={state} myUserId={user?.id} />}
      {/* Drawn anew under the user's own trades, which come with the answer, instead of being pushed down. */}
      <EveryoneTradeList key={user?.id} state={state} myUserId={user?.id} />
      {state.isAnswered && <TradeRequestButton {...actions} />}
    </ArtistTabPage>
  )
}

function MyTradesSection({ state, myUserId }: SectionProps) {
  const { t } = useTranslator('artistTrade')
  return (
    <HomeListSection
      title={t('newMyTradeTitle')}
      titleTypographyProps={{ variant: 'h4' }}
      trans={t('viewTradeBox')}
      transTypographyProps={{ variant: 'button' }}
      listHref={routes.MyTrade}
      loading={state.isViewerAwaited}
      LoadingComponent={TradeBoxCardSkeleton}
      items={state.myInProgressTrades}
      renderItem={(trade) => (
        <Fade key={trade.id} timeout={225}>
          <TradeBoxCard
            trades={trade}
            imgSize="x-small"
            myUserId={myUserId}
            href={generatePath(routes.MyTradeDetail, { tradeNegotiationId: trade.id })}
          />
        </Fade>
      )}
      EmptyComponent={
        <Box sx={{ px: 5 }}>
          <EmptyMessage>{t('tradeEmptyMessage')}</EmptyMessage>
          <CautionText
            type="info"
            hiddenIcon
            sx={{ p: 3, borderRadius: 2, bgcolor: 'grey.50', justifyContent: 'center' }}
          >
            {t('tradeEmptyDesc')}
          </CautionText>
        </Box>
      }
      sx={{ pt: 4, pb: 4 }}
    />
  )
}

function EveryoneTradeList({ state, myUserId }: SectionProps) {
  const { t } = useTranslator('artistTrade')
  return (
    <SectionBox sx={{ px: 5, pt: 4 }}>
      <Typography variant="h4" component="h2" sx={{ mb: 4 }}>
        {t('everyOneTitle')}
      </Typography>
      <TradeList
        trades={state.trades}
        myUserId={myUserId}
        detailPage={routes.UserTradeDetail}
        emptyMessage={t('tradeEmptyMessage')}
        {...state.paging}
      />
    </SectionBox>
  )
}

function TradeRequestButton({ onOpenRequest, onGoToCollections }: Omit<Props, 'state'>) {
  const { t } = useTranslator('artistTrade')
  const { handleLoginModal } = useLoginGate()
  const [open, setOpen] = useState(false)
  return (
    <>
      <FloatingButton
        label={t('frame:requestTrade')}
        bottom={76}
        onClick={handleLoginModal(() => {
          onOpenRequest()
          setOpen(true)
        })}
      >
        <Icons.TradeRequest />
      </FloatingButton>
      <CampaignModal
        type="square"
        open={open}
        onClose={() => setOpen(false)}
        banner={
          <StorageImage
            target="common"
            src="images/info/TradeRequestInfo.png"
            alt=""
            style={{ width: '100%', height: '100%', objectFit: 'cover' }}
          />
        }
        content={t('tradeRequestModalContent')}
        ok={{ title: t('tradeRequestModalOK'), onClick: onGoToCollections }}
        cancel={{ title: t('tradeRequestModalCancel') }}
      />
    </>
  )
}
