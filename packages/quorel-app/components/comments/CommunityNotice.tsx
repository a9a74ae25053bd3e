import Typography from '@mui/material/Typography'
import { HelpLink } from '#/components/links/HelpLink'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'

/** Reminds those who write of the community's rules. */
export function CommunityNotice() {
  const { t } = useTranslator()
  return (
    <Typography variant="caption" component="p" color="textSecondary" sx={{ px: 5, py: 3 }}>
      <HelpLink href={helpPageUrl('thread')}>{t('noticePrefix')}</HelpLink>
      {t('noticeSuffix')}
    </Typography>
  )
}
