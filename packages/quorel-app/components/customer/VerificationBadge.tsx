import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'

/** Says whether a phone number is verified, at the end of its title's row. Keeps its place while that isn't known. */
export function VerificationBadge({ isVerified }: { isVerified?: boolean | null }) {
  const { t } = useTranslator('personalInfoSettings')
  const Icon = isVerified ? Icons.Check : Icons.Info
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
