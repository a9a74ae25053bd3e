import type { Namespace } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { Label } from './Label'

/** `text` is a key of the chip's namespace; the value itself without it. */
export type StatusTable<Value extends string> = Record<
  Value,
  { text?: string; color: string; bgcolor: string }
>

interface StatusChipProps<Value extends string> {
  namespace: Namespace
  table: StatusTable<Value>
  value: NoInfer<Value> | null | undefined
}

/** `<StatusChip namespace="consoleEvents" table={{ published: chipColors.primary, … }} value={status} />` */
export function StatusChip<Value extends string>({ namespace, table, value }: StatusChipProps<Value>) {
  const { t } = useTranslator(namespace)
  if (!value || !table[value]) return null
  const { text = value, ...colors } = table[value]
  return <Label sx={colors}>{t(text as string, text)}</Label>
}
