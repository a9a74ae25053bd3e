import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import type { EventPreSaleBoxFragment as PreSale } from '#/api/fragments/pre-sales.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { formatPreSaleTimes, preSalePath, preSalePeriod } from '#/components/preSales/preSaleCards'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { CreateButton, type SheetProps, TypeSelectModal } from '#/console/shared/TypeSelectModal'
import { usePublicLink } from '#/console/shared/usePublicLink'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

export function ConsoleEventPreSaleList({ eventId, preSales }: { eventId: string; preSales: PreSale[] }) {
  const { t } = useTranslator('consoleEventDetail')
  return (
    <Box sx={{ p: 5 }}>
      <Typography variant="h5" component="h3" sx={{ mb: 4 }}>
        {t('linkedPreSales')}
      </Typography>
      <InfiniteList
        nodes={preSales.map((preSale) => (
          <ConsoleEventPreSaleCard key={preSale.id} eventId={eventId} preSale={preSale} />
        ))}
        componentProps={{ spacing: 5 }}
        emptyMessage={t('eventDetail:preSalesEmpty')}
      />
    </Box>
  )
}

const chips = {
  published: chipColors.primary,
  unpublished: chipColors.light,
  accepting: chipColors.secondary,
  beforeReceiption: chipColors.secondary,
  soldOut: chipColors.light,
  expired: chipColors.light,
}

function ConsoleEventPreSaleCard({ eventId, preSale }: { eventId: string; preSale: PreSale }) {
  const { t } = useTranslator('consoleEventDetail')
  const { id: preSaleId, title, type, lottery, startedAt } = preSale
  const isLottery = type === PreSaleType.Lottery
  const publicLink = usePublicLink(preSalePath(preSale), {
    texts: { copy: t('copyURLLabel'), copied: t('copyURLSuccess'), open: t('openPreSaleLabel') },
  })
  const menu = [
    {
      label: t('applicants'),
      href: generatePath(routes.ConsoleLotteryManagements, { preSaleId }),
      hidden: !isLottery,
    },
    ...publicLink,
    { label: t('edit'), href: generatePath(routes.ConsolePreSaleEdit, { eventId, preSaleId }) },
  ]
  const period = preSalePeriod(preSale)
  const line = (label: string, times: string) => (
    <Typography variant="caption" color="textSecondary" sx={{ mr: -8, fontSize: 10 }}>
      {label}
      <Box component="span" sx={{ display: 'inline-block' }}>
        {times}
      </Box>
    </Typography>
  )
  return (
    <ConsoleCard
      link={{ href: generatePath(routes.ConsolePreSaleDetail, { preSaleId }), label: title }}
      menu={menu}
    >
      <Stack sx={{ flex: 1, minWidth: 0 }}>
        <Stack direction="row" sx={{ alignItems: 'center', flexWrap: 'wrap', gap: 1 }}>
          {type && (
            <Label sx={{ border: 1, borderColor: 'grey.200', bgcolor: 'background.default' }}>
              {t(type)}
            </Label>
          )}
          <StatusChip
            namespace="consoleEventDetail"
            table={chips}
            value={preSale.isPublished ? 'published' : 'unpublished'}
          />
          <StatusChip namespace="consoleEventDetail" table={chips} value={preSale.preSaleStatus} />
          {!!startedAt && (
            <Typography variant="caption" color="textSecondary">
              {t('publishedAt', { date: DateFormatter.formatDate(startedAt) })}
            </Typography>
          )}
        </Stack>
        <Typography variant="h5" component="h4" sx={{ my: 2, overflowWrap: 'anywhere' }}>
          {title}
        </Typography>
        {line(t(period.label), period.times)}
        {isLottery && (
          <>
            {line(t('resultNoticedAt'), formatPreSaleTimes(lottery?.resultNoticedAt))}
            {line(
              t('lotteryPurchasablePeriod'),
              formatPreSaleTimes(lottery?.purchasableStartedAt, lottery?.purchasableEndedAt),
            )}
          </>
        )}
      </Stack>
    </ConsoleCard>
  )
}

const preSaleTypes = [
  ['lottery', Icons.Lottery],
  ['firstComeFirstServed', Icons.Ticket],
] as const

function PreSaleTypeSheet(sheet: SheetProps) {
  const { t } = useTranslator('consoleEventDetail')
  const { eventId = '' } = useRouteNavigation().router.query
  const types = preSaleTypes.map(([preSaleType, Icon]) => ({
    label: t(`${preSaleType}Ticket`),
    Icon,
    href: generatePath(routes.ConsolePreSaleCreate, { eventId, preSaleType }),
  }))
  return <TypeSelectModal {...sheet} title={t('selectPreSlaeType')} cancelText={t('cancel')} types={types} />
}

export const PreSaleCreateButton = () => <CreateButton Sheet={PreSaleTypeSheet} />
