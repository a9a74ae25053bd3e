import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

interface VerificationBadgeProps {
  isVerified?: boolean | null
  VerifiedIcon?: typeof Icons.Check
  UnverifiedIcon?: typeof Icons.Info
}

/** Says whether a phone number is verified, at the end of its title's row. Keeps its place while that isn't known. */
export function VerificationBadge({
  isVerified,
  VerifiedIcon = Icons.Check,
  UnverifiedIcon = Icons.Info,
}: VerificationBadgeProps) {
  const { t } = useTranslator('personalInfoSettings')
  const Icon = isVerified ? VerifiedIcon : UnverifiedIcon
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
