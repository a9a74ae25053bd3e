import Typography from '@mui/material/Typography'
import type { ConsolePreSaleTitleFragment } from '#/api/fragments/pre-sales.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { WideTable } from '../WideTable'
import type { Winner } from './winners'

const lotteryCsvPreviewColumns = [
  'fullName',
  'win',
  'itemTitle',
  'purchaseCount',
  'paymentMethod',
  'appliedAt',
] as const

interface Props {
  winners: Winner[]
  items: NonNullable<ConsolePreSaleTitleFragment['items']>
}

export function LotteryCsvPreviewTable({ winners, items }: Props) {
  const { t } = useTranslator('consoleLotteryCsvUpload')
  const title = t('potentialWinner', { number: winners.length })
  const rows = winners.map(({ win, itemId, paymentMethod: method, ...winner }) => ({
    ...winner,
    win: t('choiceText', { number: win }),
    itemTitle: items.find(({ id }) => id === itemId)?.title,
    paymentMethod: method === 'credit_card' || method === 'konbini' ? t(method) : method,
  }))
  return (
    <section>
      <Typography variant="h5" component="h3" sx={{ mb: 3 }}>
        {title}
      </Typography>
      <WideTable label={title} headings={lotteryCsvPreviewColumns.map((column) => t(column))}>
        <tbody>
          {rows.map((row, index) => (
            <tr key={index}>
              {lotteryCsvPreviewColumns.map((column) => (
                <td key={column}>{row[column]}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </WideTable>
    </section>
  )
}
