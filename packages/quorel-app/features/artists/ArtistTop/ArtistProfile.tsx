import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import { useState } from 'react'
import { LowerParts } from '#/components/layout/LowerParts'
import { styleMixins } from '#/components/layout/styleMixins'
import { onDemand, type ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import type { useArtistTop } from './useArtistTop'

type Artist = NonNullable<ViewProps<typeof useArtistTop>['state']['artist']>
export type ArtistProfileProps = { artist: Artist; onClickShare: () => unknown }

const ArtistProfileSheet = onDemand(() => import('./ArtistProfileSheet'))

export function ArtistProfile({ artist, onClickShare }: ArtistProfileProps) {
  const { t } = useTranslator('artistTop')
  const [open, setOpen] = useState(false)
  if (!artist.profileText) return null
  return (
    <Stack sx={{ px: 5, alignItems: 'flex-start' }}>
      <Typography variant="body2" sx={styleMixins.lineCamp(2)}>
        {artist.profileText}
      </Typography>
      <Button variant="text" size="small" onClick={() => setOpen(true)} sx={{ px: 0 }}>
        {t('seeArtistProfile')}
      </Button>
      <LowerParts>
        <ArtistProfileSheet {...{ open, artist, onClickShare }} onClose={() => setOpen(false)} />
      </LowerParts>
    </Stack>
  )
}
