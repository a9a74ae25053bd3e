import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Typography from '@mui/material/Typography'
import { Button, ScrollTag } from 'quorel-ui'
import { ErrorNotice } from '#/components/errorPages/ErrorNotice'
import { Repeated } from '#/components/lists/Repeated'
import { SortMenu } from '#/components/menus/SortMenu'
import type { ViewProps } from '#/components/page'
import { ConsoleList } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { ConsoleSearchField } from '#/console/shared/ConsoleSearchField'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { TicketReceiveCard } from './TicketReceiveCard'
import type { useConsoleTicketReceives } from './useConsoleTicketReceives'

type Props = ViewProps<typeof useConsoleTicketReceives>

export function ConsoleTicketReceivesTemplate(props: Props) {
  const { t } = useTranslator('consoleTicketReceives')
  const { ids, isMissing, collection, options, buyers } = props.state
  const back = options.isHistory
    ? generatePath(routes.ConsoleTicketReceives, ids)
    : generatePath(routes.ConsoleTavrineEventDetail, { eventId: ids.eventId })
  if (isMissing)
    return (
      <ConsolePage back={back} title={t('title')}>
        <ErrorNotice namespace="notFound" framed />
      </ConsolePage>
    )
  const history = (
    <Button
      variant="text"
      href={generatePath(routes.ConsoleTicketReceives, { ...ids, type: 'history' })}
      sx={{
        flexShrink: 0,
        width: 104,
        px: 1,
        mr: -3,
        color: 'white',
        typography: 'subtitle2',
        lineHeight: 1.2,
        textAlign: 'center',
      }}
    >
      {t('pastReceiptManagement')}
    </Button>
  )
  return (
    <ConsolePage back={back} title={t('title')} actions={!options.isHistory && history} margin>
      <Typography variant="h3" component="h2" sx={{ mt: 5, mb: 2 }}>
        {collection === undefined ? <Skeleton width="60%" /> : collection?.title}
      </Typography>
      <TicketReceiveFilterBar {...props} />
      <ConsoleList
        list={buyers}
        spacing={3}
        skeleton={
          <>
            <Skeleton width="60%" />
            <Repeated times={3} spacing={3}>
              <Skeleton variant="rounded" height={112} />
            </Repeated>
          </>
        }
        skeletonCount={1}
        emptyMessage={t('receiveTimeEmptyMessage')}
      >
        {({ pickupUser, slot }) => (
          <div key={pickupUser.id}>
            {slot !== undefined && (
              <Typography variant="h6" component="h3" sx={{ py: 2 }}>
                {t('pickupTime', { date: slot })}
              </Typography>
            )}
            <TicketReceiveCard pickupUser={pickupUser} />
          </div>
        )}
      </ConsoleList>
    </ConsolePage>
  )
}

function TicketReceiveFilterBar({ state: { options }, onRefresh, onFocusSearch }: Props) {
  const { t } = useTranslator('consoleTicketReceives')
  const types = [
    { value: 'all', label: t('all') },
    { value: 'unused', label: t('unused') },
    { value: 'used', label: t('alreadyUsed') },
  ] as const
  const orders = [
    { value: 'asc', label: t('pickupTimeOrderAsc') },
    { value: 'desc', label: t('pickupTimeOrderDesc') },
  ] as const
  return (
    <>
      <Box onFocus={onFocusSearch}>
        <ConsoleSearchField
          placeholder={t('searchPlaceholder')}
          value={options.searchTerm ?? ''}
          onSearch={(searchTerm) => onRefresh({ searchTerm })}
        />
      </Box>
      <ScrollTag tags={types} value={options.type} onClick={(type) => onRefresh({ type })} />
      <Box sx={{ mb: -4, textAlign: 'right' }}>
        <SortMenu
          options={orders}
          value={options.orderBy ?? 'asc'}
          onChange={(orderBy) => onRefresh({ orderBy })}
        />
      </Box>
    </>
  )
}
