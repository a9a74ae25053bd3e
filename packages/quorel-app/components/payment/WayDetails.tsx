import Typography from '@mui/material/Typography'
import type { Namespace } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { type Payer, type WayToPay, waysToPay } from './waysToPay'

interface Props {
  namespace: Namespace
  way: WayToPay
  /** Is told what is missing. */
  payer?: Payer
  /** Stands beside the name. */
  fee?: string | null
  hideNotes?: boolean
}

/** What is said of a way to pay, line by line. */
export function WayDetails({ namespace, way, payer, fee, hideNotes }: Props) {
  const { t } = useTranslator(namespace)
  const { name, notes, missing } = waysToPay[way]
  const lack = payer && missing(payer)
  const texts = hideNotes ? [] : notes.map((note) => t(note, '')).filter(Boolean)
  return (
    <>
      <Typography variant="body2">
        {t(name)} {fee && t(['convenienceStoreNote'], { paymentFee: fee })}
      </Typography>
      {texts.map((text, index) => (
        // The last line is the least.
        <Typography
          key={text}
          variant="caption"
          component="p"
          color={index < texts.length - 1 ? 'textPrimary' : 'textSecondary'}
        >
          {text}
        </Typography>
      ))}
      {lack && (
        <Typography variant="caption" component="p" color="error">
          {t(lack)}
        </Typography>
      )}
    </>
  )
}
