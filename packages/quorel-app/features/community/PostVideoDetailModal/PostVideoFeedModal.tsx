import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import { Button, IconButton, Icons } from 'quorel-ui'
import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { safeAreaInsets } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'

interface PostVideoFeedModalProps {
  muted: boolean
  onUnmute: () => void
  onClose: () => void
  children: ReactNode
}

const shade = 'rgba(0, 0, 0, 0.5)'

/** The black column over the page. It lies under every sheet and dialog that a video opens. */
export function PostVideoFeedModal({ muted, onUnmute, onClose, children }: PostVideoFeedModalProps) {
  const { t } = useTranslator('artistPostVideos')
  const onKey = useEffectEvent(({ key }: KeyboardEvent) => key === 'Escape' && onClose())
  // An open sheet or dialog keeps the key for itself.
  useEffect(() => {
    addEventListener('keydown', onKey)
    return () => removeEventListener('keydown', onKey)
  }, [])

  return (
    <Box
      onClick={({ target, currentTarget }) => target === currentTarget && onClose()}
      sx={{ position: 'fixed', inset: 0, bgcolor: 'rgba(0, 0, 0, 0.85)' }}
    >
      <Box sx={{ position: 'relative', maxWidth: 600, height: '100dvh', mx: 'auto', bgcolor: 'black' }}>
        <Stack
          direction="row"
          sx={{
            position: 'absolute',
            inset: `${safeAreaInsets.safeAreaTop} 0 auto`,
            zIndex: 1,
            p: 2,
            alignItems: 'center',
            justifyContent: 'space-between',
            pointerEvents: 'none',
            '& > *': { pointerEvents: 'auto' },
          }}
        >
          <IconButton.Back
            aria-label={t('frame:back')}
            color="white"
            bgcolor={shade}
            onClick={onClose}
            sx={{ width: 48, height: 48 }}
          />
          {muted && (
            <Button
              variant="text"
              endIcon={<Icons.AudioOff sx={{ width: 24, height: 24, color: 'inherit' }} />}
              onClick={onUnmute}
              sx={{ px: 4, '&, &:hover': { color: 'white', bgcolor: shade } }}
            >
              {t('unmute')}
            </Button>
          )}
        </Stack>
        {children}
      </Box>
    </Box>
  )
}
