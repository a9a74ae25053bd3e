import Link from '@mui/material/Link'
import Typography from '@mui/material/Typography'
import { useTranslator } from '#/i18n/useTranslator'
import { platformPageUrl } from '#/shell/navigation/platformPageUrl'

type AgreementTextProps = { namespace: 'top' | 'loginModal'; color?: string }

/** One sentence with links to the terms of service and the privacy policy. */
export function AgreementText({ namespace, color = 'text.secondary' }: AgreementTextProps) {
  const { t } = useTranslator(namespace)
  const document = (path: '/terms' | '/privacy_policy', text: string) => (
    <Link
      href={platformPageUrl(path)}
      target="_blank"
      rel="noopener"
      underline="always"
      sx={{ textDecorationColor: 'currentColor' }}
    >
      {text.trim()}
    </Link>
  )
  const before = t('agreement.before').trim()
  // Latin words want a space around the links, Japanese ones don't.
  const gap = /[a-z]$/i.test(before) ? ' ' : ''
  return (
    <Typography variant="caption" component="p" sx={{ color, textWrap: 'balance', wordBreak: 'auto-phrase' }}>
      {before}
      {gap}
      {document('/terms', t('agreement.term'))}
      {gap}
      {t('agreement.between').trim()}
      {gap}
      {document('/privacy_policy', t('agreement.privacy'))}
      {t('agreement.after')}
    </Typography>
  )
}
