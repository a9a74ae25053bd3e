import Box from '@mui/material/Box'
import { TextInputField } from 'quorel-ui'
import { useFieldTexts } from '#/components/forms/useFormField'
import { YouTubePlayer } from '#/components/posts/YouTubePlayer'
import { ConsoleModalPage } from '#/console/shared/ConsolePage'
import { translateMessage } from '#/i18n/validation/fieldTexts'
import { HeaderTextButton } from '../HeaderTextButton'
import { Preview } from './attachmentPieces'
import { parseYoutubeVideoId } from './parseYoutubeVideoId'

interface YoutubeUrlModalProps {
  open: boolean
  address: string
  onAddress: (address: string) => void
  onAdd: (videoId: string) => void
  onClose: () => void
}

export function YoutubeUrlModal({ open, address, onAddress, onAdd, onClose }: YoutubeUrlModalProps) {
  const t = useFieldTexts()
  const videoId = parseYoutubeVideoId(address.trim())
  const message = translateMessage('consolePostCreate.resource.video.string.empty')
  return (
    <ConsoleModalPage
      open={open}
      onClose={onClose}
      title={t('youtubeUrlFormTitle')}
      actions={
        <HeaderTextButton disabled={!videoId} onClick={() => onAdd(videoId)}>
          {t('add')}
        </HeaderTextButton>
      }
      margin
    >
      <Box sx={{ py: 6 }}>
        <TextInputField
          name="videoUploader"
          t={t}
          multiline
          minRows={2}
          value={address}
          onChange={({ target }) => onAddress(target.value)}
          error={address && !videoId ? { message } : undefined}
        />
        {videoId && (
          <Preview>
            <YouTubePlayer videoId={videoId} />
          </Preview>
        )}
      </Box>
    </ConsoleModalPage>
  )
}
