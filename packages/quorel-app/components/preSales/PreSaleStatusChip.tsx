import type { PreSaleStatus } from '#/api/enumerations/pre-sales'
import { Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'

const colors: Partial<Record<PreSaleStatus, string>> = {
  accepting: 'primary.main',
  beforeReceiption: 'secondary.main',
}

export function PreSaleStatusChip({ status }: { status?: PreSaleStatus | null }) {
  const { t } = useTranslator('lotteryDetail')
  if (!status) return null
  return <Label sx={{ color: 'white', bgcolor: colors[status] ?? 'grey.500' }}>{t(status)}</Label>
}
