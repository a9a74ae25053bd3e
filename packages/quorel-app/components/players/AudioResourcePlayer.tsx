import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { MediaVeil } from '#/components/media/MediaVeil'
import { useTranslator } from '#/i18n/useTranslator'
import { AudioPlayerControls } from './controls'
import { useAudioPlayer } from './useAudioPlayer'

export function AudioResourcePlayer({ uri, autoplay }: { uri: string; autoplay?: boolean }) {
  const { playback, isUriUnavailable, mediaProps } = useAudioPlayer(uri, { autoplay })
  return (
    <Box sx={{ position: 'relative', isolation: 'isolate', height: 1 }}>
      {isUriUnavailable && <Unavailable />}
      <audio {...mediaProps} />
      <Stack
        inert={isUriUnavailable}
        sx={{ height: 1, justifyContent: 'center', px: 6, py: 2, '&[inert]': { opacity: 0.25 } }}
      >
        <AudioPlayerControls playback={playback} />
      </Stack>
    </Box>
  )
}

// The same on both palettes, as the veil under it is.
const onVeil = { color: '#E5ECEF' }

function Unavailable() {
  const { t } = useTranslator('postDetail')
  return (
    <MediaVeil sx={{ bgcolor: 'rgba(0, 0, 0, 0.8)', userSelect: 'none' }}>
      <Stack direction="row" spacing={1} sx={{ alignItems: 'center' }}>
        <Icons.Error fontSize="small" sx={onVeil} />
        <Typography variant="h6" component="p" sx={onVeil}>
          {t('resourceError')}
        </Typography>
      </Stack>
      <Typography variant="caption" component="p" sx={onVeil}>
        {t('resourceErrorDetail')}
      </Typography>
    </MediaVeil>
  )
}
