import Stack from '@mui/material/Stack'
import { Fade, IconButton } from 'quorel-ui'
import { ItemInformationHeader, ItemInformationSkeleton } from '#/components/items/ItemInformationHeader'
import { SerialOwnerTable } from '#/components/items/SerialOwnerTable'
import { TicketNote } from '#/components/items/TicketNote'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'
import type { useItemInformation } from './useItemInformation'

export function ItemInformationTemplate({ state }: ViewProps<typeof useItemInformation>) {
  const { t } = useTranslator('itemInformation')
  const routeTitle = useRouteTitle()
  const help = (
    <IconButton.Help color="primary.main" aria-label={t('frame:help')} {...linkTo(helpPageUrl('item'))} />
  )
  return (
    <BaseLayout margin header={{ back: true, title: t('title'), right: help }}>
      <PageMeta title={[routeTitle, state.item.data?.title, state.user?.displayName]} />
      <Stack spacing={6} sx={{ py: 4 }}>
        <PageState of={state.item} placeholder={<ItemInformationSkeleton />}>
          {(item) => (
            <>
              <Fade>
                <ItemInformationHeader
                  item={item}
                  user={state.user}
                  number={state.number}
                  hiddenSku={state.hiddenSku}
                />
              </Fade>
              <TicketNote title={t('ticketNote')} item={item} />
              {state.rows && <SerialOwnerTable rows={state.rows} {...state.paging} />}
            </>
          )}
        </PageState>
      </Stack>
    </BaseLayout>
  )
}
