import { chipColors, Label } from '#/components/chips/Label'
import { useTranslator } from '#/i18n/useTranslator'

function colorsOf(month: number) {
  if (month === 1) return { color: 'black', bgcolor: 'primary.light' }
  return month > 3 ? chipColors.primary : chipColors.dark
}

export function MonthContinuationChip({ month }: { month: number }) {
  const { t } = useTranslator()
  return (
    <Label sx={{ ...colorsOf(month), height: 16 }}>{t('monthContinuation', { month, count: month })}</Label>
  )
}
