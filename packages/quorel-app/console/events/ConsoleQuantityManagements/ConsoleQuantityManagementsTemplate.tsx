import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { IconButton, ScrollTag } from 'quorel-ui'
import { Repeated } from '#/components/lists/Repeated'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { PickupQuantityTable, PickupQuantityTableSkeleton } from './PickupQuantityTable'
import { wholeDay } from './quantities'
import type { useConsoleQuantityManagements } from './useConsoleQuantityManagements'

const twoLineChips = {
  '& .MuiChip-root': { height: 44, borderRadius: '22px' },
  '& .MuiTypography-root': { display: 'block', whiteSpace: 'pre', textAlign: 'center', lineHeight: 1.2 },
}

export function ConsoleQuantityManagementsTemplate({
  state,
  onPickDay,
  onPickTime,
  onRefetch,
}: ViewProps<typeof useConsoleQuantityManagements>) {
  const { t } = useTranslator('consoleQuantityManagement')
  const { eventId, eventName, picker, groups, loading } = state
  return (
    <ConsolePage
      back={generatePath(routes.ConsoleTavrineEventDetail, { eventId })}
      title={t('title')}
      actions={
        <IconButton.Reload
          aria-label={t('reload')}
          color="white"
          disabled={loading}
          onClick={onRefetch}
          sx={{ mr: -2 }}
        />
      }
      margin
    >
      {groups.status !== 'missing' && (
        <Box sx={{ pt: 5, pb: 3 }}>
          <Typography variant="h3" component="h2">
            {picker ? eventName : <Skeleton width="60%" />}
          </Typography>
          <Typography variant="h5" component="h3" sx={{ mt: 5 }}>
            {t('receiptDate')}
          </Typography>
          {picker ? (
            <>
              <ScrollTag tags={picker.days} value={picker.day} onClick={onPickDay} />
              <Box sx={twoLineChips}>
                <ScrollTag
                  tags={[{ value: wholeDay, label: t('all') }, ...picker.times]}
                  value={picker.time}
                  onClick={onPickTime}
                />
              </Box>
            </>
          ) : (
            <PickupDateTimePickerSkeleton />
          )}
        </Box>
      )}
      <PageState of={groups} placeholder={<PickupQuantityTableSkeleton />}>
        {(groups) => <PickupQuantityTable groups={groups} />}
      </PageState>
    </ConsolePage>
  )
}

const PickupDateTimePickerSkeleton = () =>
  [28, 44].map((height) => (
    <Repeated key={height} times={4} direction="row" spacing={2} sx={{ py: 2 }}>
      <Skeleton variant="rounded" width={68} height={height} sx={{ borderRadius: '22px' }} />
    </Repeated>
  ))
