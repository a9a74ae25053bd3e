import { TextLink } from 'quorel-ui'
import type { ViewProps } from '#/components/page'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { ConsoleItemRow, ConsoleItemRowSkeleton } from '#/console/shared/items/ConsoleItemRow'
import { ItemCreateButton } from '#/console/shared/TypeSelectModal'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { ConsoleItemSearchForm } from './ConsoleItemSearchForm'
import type { useConsoleItems } from './useConsoleItems'

export function ConsoleItemsTemplate({
  state,
  onFilter,
  onSearch,
  ...rowActions
}: ViewProps<typeof useConsoleItems>) {
  const { t } = useTranslator('consoleItems')
  const { items, ...search } = state
  return (
    <ConsolePage menu margin>
      <ConsoleList
        list={items}
        heading={t('title')}
        action={
          <TextLink href={routes.ConsoleItemOrders} variant="h6" color="primary">
            {t('purchaseHistory')}
          </TextLink>
        }
        filter={<ConsoleItemSearchForm {...search} onFilter={onFilter} onSearch={onSearch} />}
        spacing={5}
        skeleton={<ConsoleItemRowSkeleton />}
        emptyMessage={t('itemEmptyMessage')}
      >
        {(item) => <ConsoleItemRow key={item.id} item={item} showIcon {...rowActions} />}
      </ConsoleList>
      <ItemCreateButton />
    </ConsolePage>
  )
}
