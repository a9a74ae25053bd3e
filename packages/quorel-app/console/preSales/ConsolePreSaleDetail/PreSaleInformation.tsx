import Divider from '@mui/material/Divider'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { ConsolePreSaleDetailFragment } from '#/api/fragments/pre-sales.generated'
import { chipColors, Label } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { Repeated } from '#/components/lists/Repeated'
import { PreSaleStatusChip } from '#/components/preSales/PreSaleStatusChip'
import { InfoRow, InfoRowSkeleton } from '#/console/shared/InfoRow'
import { useTranslator } from '#/i18n/useTranslator'

export type PreSale = ConsolePreSaleDetailFragment

const publication = { published: chipColors.primary, unpublished: chipColors.light }

export function PreSaleHeaderChips({ preSale }: { preSale: PreSale }) {
  const { t } = useTranslator('consolePreSaleDetail')
  return (
    <Stack direction="row" sx={{ alignItems: 'center', flexWrap: 'wrap', gap: 1 }}>
      <Label sx={{ border: 1, borderColor: 'grey.200' }}>{t(preSale.lottery ? 'lottery' : 'FCFS')}</Label>
      <StatusChip
        namespace="consolePreSaleDetail"
        table={publication}
        value={preSale.isPublished ? 'published' : 'unpublished'}
      />
      <PreSaleStatusChip status={preSale.preSaleStatus} />
      {preSale.formattedStartedAt && (
        <Typography variant="caption" color="textSecondary" sx={{ ml: 1 }}>
          {t('publishAt', { createdAt: preSale.formattedStartedAt })}
        </Typography>
      )}
    </Stack>
  )
}

const Figures = ({ children }: { children: ReactNode }) => (
  <Stack direction="row" divider={<Divider orientation="vertical" flexItem />} sx={{ gap: 2, my: 3 }}>
    {children}
  </Stack>
)

const Figure = ({ label, children }: { label: ReactNode; children: ReactNode }) => (
  <Stack sx={{ flex: 1, justifyContent: 'space-between', textAlign: 'center', gap: 1 }}>
    <Typography variant="caption" color="textSecondary">
      {label}
    </Typography>
    <Typography variant="h5" component="div">
      {children}
    </Typography>
  </Stack>
)

const period = (...ends: (string | null | undefined)[]) => ends.join(' 〜 ')

export function PreSaleInformation({ preSale }: { preSale: PreSale }) {
  const { t } = useTranslator('consolePreSaleDetail')
  const { lottery, firstComeFirstServed: sale, paymentMethods } = preSale
  const terms = lottery ?? sale
  const purchase = period(terms?.formattedPurchasableStartedAt, terms?.formattedPurchasableEndedAt)
  const rows = [
    [
      'applicationDate',
      lottery && period(lottery.formattedApplicationStartedAt, lottery.formattedApplicationEndedAt),
    ],
    ['resultNoticeDate', lottery?.formattedResultNoticedAt],
    ['paymentDate', lottery && purchase],
    ['purchasableDate', sale && purchase],
    ['paymentMethod', (paymentMethods ?? ['credit_card', 'konbini']).map((method) => t(method)).join('/')],
    ['note', preSale.note],
  ] as const
  return (
    <>
      <Figures>
        <Figure label={t('userApply')}>{t('everyone')}</Figure>
        {lottery && <Figure label={t('maximumDesiredNumber')}>{lottery.maxChoice ?? 0}</Figure>}
        {terms && <Figure label={t('maximumAppNumber')}>{terms.purchasableCount ?? 0}</Figure>}
      </Figures>
      <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
        {preSale.description}
      </Typography>
      <div>
        {rows.map(([label, text]) => (
          <InfoRow key={label} label={t(label)} stacked>
            {text}
          </InfoRow>
        ))}
      </div>
    </>
  )
}

export const PreSaleDetailSkeleton = () => (
  <Stack sx={{ gap: 3 }}>
    <Skeleton width="70%" height={28} />
    <Skeleton width="40%" />
    <Figures>
      {[0, 1, 2, 3].map((figure) => (
        <Figure key={figure} label={<Skeleton />}>
          <Skeleton />
        </Figure>
      ))}
    </Figures>
    <Skeleton />
    <Repeated times={4} spacing={0}>
      <InfoRowSkeleton stacked />
    </Repeated>
  </Stack>
)
