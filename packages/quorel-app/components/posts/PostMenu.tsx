import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { AuthorMenu } from './AuthorMenu'

interface PostMenuProps {
  displayName?: string | null
  onReportArtist?: () => Promise<unknown>
  onBlockArtist?: () => Promise<unknown>
}

/** Reports or blocks the artist of a post. */
export function PostMenu({ displayName, onReportArtist, onBlockArtist }: PostMenuProps) {
  const { t } = useTranslator('postDetail')
  return (
    <AuthorMenu
      displayName={displayName}
      cancelText={t('cancel')}
      entries={[
        { title: t('report'), run: onReportArtist },
        { title: t('block'), run: onBlockArtist, hidden: runtimeConfig.applicationType === 'standalone' },
      ]}
    />
  )
}
