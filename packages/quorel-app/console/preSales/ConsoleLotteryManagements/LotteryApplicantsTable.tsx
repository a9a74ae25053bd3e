import { memo, type ReactNode } from 'react'
import type { ArtistPreSaleLotteryApplicantDetailFragment as Applicant } from '#/api/fragments/pre-sales.generated'
import { chipColors } from '#/components/chips/Label'
import { StatusChip, type StatusTable } from '#/components/chips/StatusChip'
import { InfiniteTableRows } from '#/components/lists/InfiniteTableRows'
import type { Paging } from '#/components/lists/useNextPage'
import type { ApplicationStatus } from '#/components/preSales/applicationStatuses'
import { useTranslator } from '#/i18n/useTranslator'
import { AppLink } from '#/shell/navigation/AppLink'
import { generatePath, routes } from '#/shell/navigation/routes'
import { WideTable } from '../WideTable'

const namespace = 'consoleLotteryManagements'
const columns = [
  'fullName',
  'status',
  'choice',
  'title',
  'unitName',
  'purchaseCountChoice',
  'paymentMethod',
  'appliedAt',
] as const

const won = chipColors.secondary
const chips: StatusTable<ApplicationStatus> = {
  '10_win': won,
  '11_win_paid': won,
  '20_waiting_payment': chipColors.light,
  '30_waiting_lottery': { color: 'primary.dark', bgcolor: 'secondary.light' },
  '40_lose': chipColors.grey,
  '50_invalid': chipColors.light,
  '60_canceled': chipColors.light,
}

const Cells = memo(({ applicant }: { applicant: Applicant }) => {
  const { t } = useTranslator(namespace)
  const { user, preSale, status, winChoiceNumber, paymentMethod } = applicant
  const wishes = applicant.choiceItemDetails ?? []
  const lines: Record<(typeof columns)[number], ReactNode[]> = {
    fullName: [user?.fullName],
    status: [
      <StatusChip key="chip" namespace={namespace} table={chips} value={status as ApplicationStatus} />,
      ...(winChoiceNumber ? [t('winChoiceNUmber', { number: winChoiceNumber })] : []),
    ],
    choice: wishes.map((_, index) => t('choiceText', { number: index + 1 })),
    title: wishes.map(({ item }) => item?.title),
    unitName: wishes.map(({ skuUnit }) => skuUnit?.unitName),
    purchaseCountChoice: wishes.map(({ count }) => count),
    paymentMethod: [paymentMethod && t(paymentMethod)],
    appliedAt: [applicant.formattedAppliedAt],
  }
  const href = generatePath(routes.ConsoleLotteryManagementDetail, {
    preSaleId: preSale?.id ?? '',
    userId: user?.id ?? '',
  })
  return columns.map((column, place) => (
    <td key={column}>
      <AppLink
        href={href}
        tabIndex={place ? -1 : undefined}
        aria-hidden={lines[column].some(Boolean) ? undefined : true}
      >
        {lines[column].map((line, index) => (
          // An empty line keeps the wishes of all columns level.
          <div key={index}>{line || '\u00a0'}</div>
        ))}
      </AppLink>
    </td>
  ))
})

export function LotteryApplicantsTable({ rows, ...paging }: Paging & { rows: readonly Applicant[] }) {
  const { t } = useTranslator(namespace)
  return (
    <WideTable label={t('winnerManagement')} headings={columns.map((column) => t(column))}>
      <InfiniteTableRows
        {...paging}
        nodes={rows.map((applicant) => <Cells key={applicant.id} applicant={applicant} />)}
        colSpan={columns.length}
      />
    </WideTable>
  )
}
