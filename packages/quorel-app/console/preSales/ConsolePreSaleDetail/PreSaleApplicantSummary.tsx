import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { PreSaleType } from '#/api/enumerations/pre-sales'
import { useTranslator } from '#/i18n/useTranslator'
import { formatAmount } from '#/shell/data/amounts'
import { applicantFigures } from './figures'
import type { PreSale } from './PreSaleInformation'

const depths = [
  { typography: 'h5' },
  { typography: 'body2', pl: 3, mt: 3 },
  { typography: 'caption', pl: 7, mt: 1, color: 'text.secondary' },
]

export function PreSaleApplicantSummary({ preSale }: { preSale: PreSale }) {
  const { t } = useTranslator('consolePreSaleDetail')
  const groups = applicantFigures(preSale)
  if (!groups.length) return null
  const title = t(preSale.type === PreSaleType.Lottery ? 'applicantStatus' : 'purchaseStatus')
  return (
    <section aria-label={title}>
      <Typography variant="h3" component="h2" sx={{ mb: 3 }}>
        {title}
      </Typography>
      <Stack divider={<Divider />} sx={{ gap: 4, p: 4, border: 1, borderColor: 'grey.200', borderRadius: 2 }}>
        {groups.map((rows, group) => (
          <Box key={group} component="dl" sx={{ m: 0, '& dd': { m: 0 } }}>
            {rows.map(([depth, label, count], row) => (
              <Box key={row} sx={{ display: 'flex', justifyContent: 'space-between', ...depths[depth] }}>
                <dt>{t(label)}</dt>
                <dd>
                  {count === null ? '-' : formatAmount(count)}
                  {t('people')}
                </dd>
              </Box>
            ))}
          </Box>
        ))}
      </Stack>
    </section>
  )
}
