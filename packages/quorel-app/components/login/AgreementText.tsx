import Link from '@mui/material/Link'
import Typography from '@mui/material/Typography'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'

type Agreement = Record<'before' | 'term' | 'between' | 'privacy' | 'after', string>

/** One sentence with links to the terms of service and the privacy policy. */
export function AgreementText({ texts }: { texts: Agreement }) {
  const document = (topic: string, text: string) => (
    <Link href={helpPageUrl(topic)} target="_blank" rel="noopener" sx={{ color: 'primary.main' }}>
      {text}
    </Link>
  )
  // Latin words want a space around the links, Japanese ones don't.
  const gap = /[a-z]$/i.test(texts.before) ? ' ' : ''
  return (
    <Typography variant="caption" component="p" color="textSecondary">
      {texts.before}
      {gap}
      {document('terms', texts.term)}
      {gap}
      {texts.between}
      {gap}
      {document('privacy', texts.privacy)}
      {texts.after}
    </Typography>
  )
}
