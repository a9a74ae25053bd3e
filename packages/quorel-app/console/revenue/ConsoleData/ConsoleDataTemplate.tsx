import Card from '@mui/material/Card'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { EmphasizedNumber } from 'quorel-ui'
import { orderCard } from '#/components/orders/OrderSection'
import type { ViewProps } from '#/components/page'
import { FailureLine } from '#/components/states/FailureLine'
import { ConsoleHeading } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { SalesLineChart } from './SalesLineChart'
import type { useConsoleData } from './useConsoleData'

export function ConsoleDataTemplate({ state: { sales } }: ViewProps<typeof useConsoleData>) {
  const { t } = useTranslator('consoleData')
  const { data, error } = sales
  return (
    <ConsolePage menu margin>
      <Stack sx={{ gap: 3, pt: 4, pb: 8 }}>
        <ConsoleHeading>{t('title')}</ConsoleHeading>
        <FailureLine error={error} />
        <Typography variant="h4" component="h2">
          {t('subTitle')}
        </Typography>
        <Card elevation={0} aria-busy={!data} sx={{ ...orderCard, gap: 2 }}>
          <Typography variant="h5" component="h3">
            {t('cardTitle')}
          </Typography>
          {data ? (
            <Stack
              direction="row"
              sx={{ alignItems: 'baseline', columnGap: 1, '& :empty': { display: 'none' } }}
            >
              <Typography>{t('yenEnglish')}</Typography>
              <EmphasizedNumber variant="h1">{data.last30DaysSales}</EmphasizedNumber>
              <Typography>{t('yen')}</Typography>
            </Stack>
          ) : (
            <EmphasizedNumber variant="h1">
              <Skeleton width="50%" />
            </EmphasizedNumber>
          )}
          {data ? <SalesLineChart chart={data.chart} /> : <Skeleton variant="rounded" height={410} />}
        </Card>
      </Stack>
    </ConsolePage>
  )
}
