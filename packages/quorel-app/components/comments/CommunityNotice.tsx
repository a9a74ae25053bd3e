import Typography from '@mui/material/Typography'
import { TextLink } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'
import { linkTo } from '#/shell/navigation/openLink'

/** Reminds those who write of the community's rules. */
export function CommunityNotice() {
  const { t } = useTranslator()
  return (
    <Typography variant="caption" component="p" color="textSecondary" sx={{ px: 5, py: 3 }}>
      <TextLink {...linkTo(helpPageUrl('thread'))}>{t('noticePrefix')}</TextLink>
      {t('noticeSuffix')}
    </Typography>
  )
}
