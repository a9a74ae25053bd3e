import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

interface VerificationBadgeProps {
  isVerified?: boolean | null
  /** Of a number that isn't verified. */
  Warning?: typeof Icons.Info
}

/** Says whether a phone number is verified, at the end of its title's row. Keeps its place while that isn't known. */
export function VerificationBadge({ isVerified, Warning = Icons.Info }: VerificationBadgeProps) {
  const { t } = useTranslator('personalInfoSettings')
  const Icon = isVerified ? Icons.Check : Warning
  const color = isVerified ? 'text.hint' : 'error.text'
  return (
    <Typography
      variant="caption"
      sx={{
        display: 'flex',
        alignItems: 'center',
        gap: 1,
        ml: 'auto',
        color,
        visibility: isVerified === undefined ? 'hidden' : 'visible',
      }}
    >
      <Icon sx={{ fontSize: 16, color: 'inherit' }} />
      {t(isVerified ? 'verified' : 'unverify')}
    </Typography>
  )
}
