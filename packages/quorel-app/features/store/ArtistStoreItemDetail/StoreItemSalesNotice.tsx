import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Caption, Icons } from 'quorel-ui'
import { useEffect, useState } from 'react'
import { toSkuUrlId } from '#/components/items/sku'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { ResaleAlreadyAppliedModal } from './itemDialogs'
import { countdownToNextDraw } from './nextDraw'
import type { PurchaseState } from './purchaseState'
import { barSx } from './StoreItemPurchaseBar'
import type { ShownItem } from './useStoreItem'

interface Props {
  item: ShownItem
  skuId?: string
  purchase: PurchaseState
}

const lines = { stopped: 'forStopSelling', restricted: 'forLimitedOnly', resale: 'soldOutLabel' } as const

export function StoreItemSalesNotice(props: Props) {
  const { t } = useTranslator('storeItemDetail')
  const { notice } = props.purchase
  if (!notice) return null
  return (
    <Stack spacing={3}>
      <Typography
        variant="h6"
        component="p"
        align="center"
        sx={{ p: 3, borderRadius: 2, bgcolor: 'grey.50' }}
      >
        {t(lines[notice])}
      </Typography>
      {notice === 'resale' && <ResaleInfoCard {...props} />}
    </Stack>
  )
}

/** What a control needs to lead to the resale, and the dialog that answers who has applied already. */
function useResaleLink({ item, skuId, purchase }: Props) {
  const [open, setOpen] = useState(false)
  const dialog = <ResaleAlreadyAppliedModal open={open} onClose={() => setOpen(false)} />
  const query = { skuId: skuId && toSkuUrlId(skuId) }
  const href = generateQueryPath(routes.ResaleApplicationDetail, { itemId: item.id }, query)
  if (purchase.resale !== 'open') return { link: { disabled: true }, dialog }
  return { link: item.userActiveResaleItemRaffle ? { onClick: () => setOpen(true) } : { href }, dialog }
}

export function ResaleButton(props: Props) {
  const { t } = useTranslator('storeItemDetail')
  const { link, dialog } = useResaleLink(props)
  return (
    <>
      <Button size="large" {...link}>
        {t('duringResale')}
      </Button>
      {dialog}
    </>
  )
}

export const ResaleBar = (props: Props) => (
  <Stack sx={barSx}>
    <ResaleButton {...props} />
  </Stack>
)

function ResaleInfoCard(props: Props) {
  const { t } = useTranslator('storeItemDetail')
  const { link, dialog } = useResaleLink(props)
  const { item } = props
  const isOpen = props.purchase.resale === 'open'
  const period = item.metadata?.ticket?.resalePeriod
  return (
    <>
      <ButtonBase
        {...link}
        sx={{ display: 'block', border: 1, borderColor: 'divider', borderRadius: 2, overflow: 'hidden' }}
      >
        <Typography
          variant="h6"
          component="p"
          align="center"
          sx={{
            py: 2,
            // White, as on the button below it.
            ...(isOpen ? { bgcolor: 'primary.main', color: 'common.white' } : { bgcolor: 'grey.100' }),
          }}
        >
          {t(isOpen ? 'underResaleExhibition' : 'beforeResaleExhibition')}
        </Typography>
        {isOpen ? (
          <OpenResale item={item} />
        ) : (
          <Box sx={{ p: 4, textAlign: 'center' }}>
            <Caption>{t('resaleApplicationPeriod')}</Caption>
            <Typography variant="body2">
              {period?.formattedStartedAt} 〜 {period?.formattedEndedAt}
            </Typography>
          </Box>
        )}
      </ButtonBase>
      {dialog}
    </>
  )
}

function OpenResale({ item }: { item: ShownItem }) {
  const { t } = useTranslator('storeItemDetail')
  const count = (number?: number | null) => t('numberValue', { number: formatAmount(number) })
  return (
    <Box sx={{ display: 'grid', gridTemplateColumns: 'auto 1fr', gap: 4, p: 4, textAlign: 'start' }}>
      <Box sx={{ pr: 4, borderRight: 1, borderColor: 'divider' }}>
        <Caption>{t('exhibitNumber')}</Caption>
        <Typography variant="h4" component="p" sx={{ display: 'flex', alignItems: 'center', gap: 1, mb: 2 }}>
          <Icons.Ticket fontSize="small" />
          {count(item.resaleOpenCount)}
        </Typography>
        <Caption>{t('applicationNumber')}</Caption>
        <Typography variant="body2">{count(item.resaleRaffleAppliedCount)}</Typography>
      </Box>
      <Stack sx={{ justifyContent: 'space-between' }}>
        <Countdown />
        <div>
          <Caption>{t('resaleApplicationPeriod')}</Caption>
          <Typography variant="body2">
            {t('to', { date: item.metadata?.ticket?.resalePeriod?.formattedEndedAt ?? '' })}
          </Typography>
        </div>
      </Stack>
      <Typography
        variant="caption"
        color="primary"
        sx={{ gridColumn: '1 / -1', display: 'flex', alignItems: 'center', justifyContent: 'flex-end' }}
      >
        {t('checkResaleTicket')}
        <Icons.Next color="inherit" fontSize="small" />
      </Typography>
    </Box>
  )
}

function Countdown() {
  const { t } = useTranslator('storeItemDetail')
  const [date, setDate] = useState(countdownToNextDraw)
  useEffect(() => {
    const timer = setInterval(() => setDate(countdownToNextDraw()), 1000)
    return () => clearInterval(timer)
  }, [])
  return (
    <Typography variant="h6" component="p" sx={{ fontVariantNumeric: 'tabular-nums' }}>
      {t('nextLottery', { date })}
    </Typography>
  )
}
