import Link from '@mui/material/Link'
import Typography from '@mui/material/Typography'
import { useSyncExternalStore } from 'react'
import { useTranslator } from '#/i18n/useTranslator'
import { isInDoubt, subscribeToCharges } from '#/shell/data/charges'

interface Props {
  /** What the question's yes may send. */
  operations: string[]
  history: string
}

/** Stands in a question that pays, when an earlier one's answer was lost: only the history tells whether that has paid. */
export function EarlierDoubt({ operations, history }: Props) {
  const { t } = useTranslator('common')
  const isUnsure = useSyncExternalStore(subscribeToCharges, () => operations.some(isInDoubt))
  return (
    isUnsure && (
      <Typography variant="body2" color="error">
        {t('chargeUnheard')} <Link href={history}>{t('showResult')}</Link>
      </Typography>
    )
  )
}
