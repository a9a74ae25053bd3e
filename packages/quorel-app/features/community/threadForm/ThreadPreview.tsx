import Avatar from '@mui/material/Avatar'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { useFormContext } from 'react-hook-form'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { useTranslator } from '#/i18n/useTranslator'
import { ArtistThemeProvider } from '#/shell/theme/ArtistThemeProvider'
import { ThreadArticle } from '../ThreadArticle'
import type { ThreadCreateQuery } from '../ThreadCreate/ThreadCreate.generated'
import type { ThreadValues } from './threadValues'

export interface ThreadPreviewProps {
  user?: ThreadCreateQuery['user']
  artistId?: string
}

export function ThreadPreview({ user, artistId, onClose }: ThreadPreviewProps & { onClose: () => void }) {
  const { t } = useTranslator('threadCreate')
  const thread = useFormContext<ThreadValues>().getValues()
  return (
    <ArtistThemeProvider artistId={artistId}>
      <BaseLayout
        header={{
          left: (
            <IconButton.Back size="medium" aria-label={t('frame:back')} onClick={onClose} sx={{ ml: -2 }} />
          ),
          title: t('titlePreview'),
        }}
      >
        <ThreadArticle
          thread={thread}
          pictureUri={thread.thumbnail.fileUrl}
          byline={
            <>
              <Avatar src={user?.avatar?.uri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
              <Typography variant="subtitle1" component="span" color="textSecondary" noWrap>
                {user?.displayName}
              </Typography>
            </>
          }
        />
      </BaseLayout>
    </ArtistThemeProvider>
  )
}
