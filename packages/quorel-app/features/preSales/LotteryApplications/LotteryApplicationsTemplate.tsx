import Stack from '@mui/material/Stack'
import { BackTo } from '#/components/layout/BackTo'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { Repeated } from '#/components/lists/Repeated'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { applicationStatuses } from '#/components/preSales/applicationStatuses'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { LotteryApplicationRow, LotteryApplicationRowSkeleton } from './LotteryApplicationRow'
import type { useLotteryApplications } from './useLotteryApplications'

const filters = [undefined, ...applicationStatuses.filter((status) => status !== '60_canceled')]

const placeholder = (
  <Repeated times={5}>
    <LotteryApplicationRowSkeleton />
  </Repeated>
)

export function LotteryApplicationsTemplate({ state, onFilter }: ViewProps<typeof useLotteryApplications>) {
  const { t } = useTranslator('lotteryApplications')
  const options = filters.map((value) => ({ value, label: t(value ?? 'general') }))
  return (
    <BaseLayout margin header={{ title: t('title'), left: <BackTo href={routes.Management} /> }}>
      <PageMeta />
      <Stack direction="row" sx={{ justifyContent: 'flex-end', py: 2 }}>
        <SortMenu options={options} value={state.filter} onChange={onFilter} />
      </Stack>
      <InfiniteList
        nodes={state.lotteryApplications.map((application) => (
          <LotteryApplicationRow key={application.id} application={application} />
        ))}
        {...state.paging}
        componentProps={{ spacing: 4, sx: { pb: 8 } }}
        emptyMessage={t('emptyMessage')}
        loadingComponent={placeholder}
      />
    </BaseLayout>
  )
}
