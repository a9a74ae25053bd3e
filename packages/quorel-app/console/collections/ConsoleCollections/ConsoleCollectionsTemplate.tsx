import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { ConsoleCollectionRow, ConsoleCollectionRowSkeleton } from './ConsoleCollectionRow'
import type { useConsoleCollections } from './useConsoleCollections'

export function ConsoleCollectionsTemplate({
  state: { collections, order },
  onSort,
}: ViewProps<typeof useConsoleCollections>) {
  const { t } = useTranslator('consoleCollections')
  const isEmpty = !!collections.data && !collections.items.length
  const orders = [
    { value: 'desc', label: t('newestOrder') },
    { value: 'asc', label: t('oldestOrder') },
  ] as const
  return (
    <ConsolePage back={routes.ConsoleDashboard} title={t('title')} margin>
      <ConsoleList
        list={collections}
        action={!isEmpty && <SortMenu options={orders} value={order} onChange={onSort} />}
        skeleton={<ConsoleCollectionRowSkeleton />}
        emptyMessage={t('emptyMessage')}
        add={{ href: routes.ConsoleCollectionCreate }}
      >
        {(collection) => <ConsoleCollectionRow key={collection.id} collection={collection} />}
      </ConsoleList>
    </ConsolePage>
  )
}
