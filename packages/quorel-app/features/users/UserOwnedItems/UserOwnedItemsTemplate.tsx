import Stack from '@mui/material/Stack'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import { HoldingsGrid } from '#/components/items/HoldingsGrid'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routeNames, routes } from '#/shell/navigation/routes'
import type { useUserOwnedItems } from './useUserOwnedItems'

export function UserOwnedItemsTemplate({ state, onFilter }: ViewProps<typeof useUserOwnedItems>) {
  const { t } = useTranslator('userOwnedItems')
  const { userId } = state
  if (state.isMissing) return <NotFoundPage useNextRouter={false} />
  const defaultBackPage = generatePath(routes.UserProfile, { userId })
  return (
    <BaseLayout margin header={{ back: true, defaultBackPage, title: t('title') }}>
      <PageMeta title={[routeNames.UserOwnedItems, state.userName]} />
      <Stack direction="row" sx={{ justifyContent: 'flex-end', mb: 3 }}>
        <SortMenu
          options={[{ value: 0, label: t('filterProcedure') }]}
          value={state.order}
          onChange={onFilter}
        />
      </Stack>
      <HoldingsGrid
        {...state.paging}
        holdings={state.portfolios}
        userId={userId}
        placeholders={9}
        emptyMessage={t('userOwnedItemEmptyMessage')}
      />
    </BaseLayout>
  )
}
