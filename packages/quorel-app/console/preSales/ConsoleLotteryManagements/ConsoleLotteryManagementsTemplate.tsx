import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import { ErrorNotice } from '#/components/errorPages/ErrorNotice'
import type { ViewProps } from '#/components/page'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { LotteryApplicantFilterBar } from './LotteryApplicantFilterBar'
import { LotteryApplicantsTable } from './LotteryApplicantsTable'
import { LotteryResultNoticeStep } from './LotteryResultNoticeStep'
import type { useConsoleLotteryManagements } from './useConsoleLotteryManagements'

export function ConsoleLotteryManagementsTemplate({
  state: { preSaleId, preSale, applicants, filters },
  onFilters,
  onRegisterWinDate,
}: ViewProps<typeof useConsoleLotteryManagements>) {
  const { eventId, title, lottery, items } = preSale.data ?? {}
  return (
    <ConsolePage
      back={
        eventId ? generatePath(routes.ConsoleTavrineEventDetail, { eventId }) : routes.ConsoleTavrineEvents
      }
      title={title ?? ''}
      margin
    >
      {preSale.status === 'missing' ? (
        <ErrorNotice namespace="notFound" framed />
      ) : (
        <Stack sx={{ gap: 4, py: 5 }}>
          <LotteryWinnerManagementHeader preSaleId={preSaleId} />
          {lottery ? (
            <LotteryResultNoticeStep lottery={lottery} onRegisterWinDate={onRegisterWinDate} />
          ) : (
            <Skeleton variant="rounded" height={60} />
          )}
          <LotteryApplicantFilterBar
            items={items ?? []}
            maxChoice={lottery?.maxChoice ?? 3}
            filters={filters}
            onFilters={onFilters}
          />
          <LotteryApplicantsTable rows={applicants.items} {...applicants.paging} />
        </Stack>
      )}
    </ConsolePage>
  )
}

function LotteryWinnerManagementHeader({ preSaleId }: { preSaleId: string }) {
  const { t } = useTranslator('consoleLotteryManagements')
  return (
    <Stack
      direction="row"
      sx={{ alignItems: 'center', justifyContent: 'space-between', flexWrap: 'wrap', gap: 2 }}
    >
      <Typography variant="h3" component="h2">
        {t('winnerManagement')}
      </Typography>
      <Button
        variant="outlined"
        size="small"
        href={generatePath(routes.ConsoleLotteryCsvUpload, { preSaleId })}
        endIcon={<Icons.ArrowForward />}
      >
        {t('bulkRegistrationWinners')}
      </Button>
    </Stack>
  )
}
