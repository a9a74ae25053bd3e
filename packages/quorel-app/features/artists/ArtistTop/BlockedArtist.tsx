import ButtonBase from '@mui/material/ButtonBase'
import Popover from '@mui/material/Popover'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { useState } from 'react'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { ArtistPictureHeader } from './ArtistHeader'
import type { useArtistTop } from './useArtistTop'

type Props = ViewProps<typeof useArtistTop>

const popoverId = 'unblock-popover'

export default function BlockedArtist({ state, onUnBlock }: Pick<Props, 'state' | 'onUnBlock'>) {
  const { t } = useTranslator('artistTop')
  const [anchor, setAnchor] = useState<HTMLElement | null>(null)
  const close = () => setAnchor(null)
  return (
    <>
      <ArtistPictureHeader
        state={state}
        gradationMask
        action={
          <>
            <Button
              size="small"
              variant="outlined"
              color="error"
              aria-haspopup="dialog"
              aria-describedby={anchor ? popoverId : undefined}
              onClick={(event) => setAnchor(event.currentTarget)}
              sx={{ flexShrink: 0, color: 'error.text', borderColor: 'error.main' }}
            >
              {t('blocking')}
            </Button>
            <Popover
              id={popoverId}
              open={!!anchor}
              anchorEl={anchor}
              onClose={close}
              anchorOrigin={{ vertical: 'bottom', horizontal: 'left' }}
            >
              <ButtonBase
                onClick={() => {
                  onUnBlock()
                  close()
                }}
                sx={{ p: 4, typography: 'body2', textAlign: 'start', whiteSpace: 'pre-line' }}
              >
                {t('unBlock', { artistAccountId: state.artist?.formattedAccountId ?? '' })}
              </ButtonBase>
            </Popover>
          </>
        }
      />
      <Typography variant="body2" color="textSecondary" sx={{ px: 5, py: 8, textAlign: 'center' }}>
        {t('blockedArtistDescription')}
      </Typography>
    </>
  )
}
