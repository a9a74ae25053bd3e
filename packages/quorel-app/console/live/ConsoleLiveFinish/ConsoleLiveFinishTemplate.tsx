import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { Button, EmphasizedNumber } from 'quorel-ui'
import type { MouseEvent, ReactNode } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import type { useConsoleLiveFinishPage } from './useConsoleLiveFinishPage'

const totals = [
  ['totalTime', 'liveStreamDuration', '00:00:00'],
  ['totalView', 'formattedSubscriberCount', '0'],
  ['totalLike', 'formattedLikeCount', '0'],
  ['totalComment', 'formattedCommentCount', '0'],
  ['totalEarnPoint', 'formattedTipTotal', '0'],
] as const

export function ConsoleLiveFinishTemplate({ state, onClose }: ViewProps<typeof useConsoleLiveFinishPage>) {
  const { t } = useTranslator('consoleLiveFinish')
  const close = (
    <Button
      variant="text"
      size="main"
      href={routes.ConsoleDashboard}
      onClick={(event: MouseEvent) => {
        event.preventDefault()
        onClose()
      }}
      sx={{ my: 4 }}
    >
      {t('backToTop')}
    </Button>
  )
  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <BaseLayout margin customNavigation={close} customNavigationSx={{ bgcolor: 'transparent' }}>
        <PageMeta />
        <Typography variant="h3" component="h1" align="center" sx={{ pt: 9, pb: 7 }}>
          {t('title')}
        </Typography>
        <FailureLine error={state.error} />
        <Box
          component="dl"
          sx={{
            display: 'grid',
            gridTemplateColumns: '1fr 1fr',
            gap: 3,
            m: 0,
            '& > :first-of-type': { gridColumn: 'span 2' },
          }}
        >
          {totals.map(([label, field, none]) => (
            <LiveTotalCard key={label} label={t(label)}>
              {state.error ? <Skeleton width={64} sx={{ mx: 'auto' }} /> : (state.data?.[field] ?? none)}
            </LiveTotalCard>
          ))}
        </Box>
        <Typography variant="caption" component="p" color="textSecondary" align="center" sx={{ py: 6 }}>
          {t('archiveText')}
        </Typography>
      </BaseLayout>
    </ArtistThemeProvider>
  )
}

const LiveTotalCard = ({ label, children }: { label: string; children: ReactNode }) => (
  <Box sx={{ p: 4, borderRadius: 3, bgcolor: 'grey.50', textAlign: 'center' }}>
    <Typography variant="body2" component="dt" color="textSecondary">
      {label}
    </Typography>
    <EmphasizedNumber variant="h1" component="dd" sx={{ mt: 1 }}>
      {children}
    </EmphasizedNumber>
  </Box>
)
