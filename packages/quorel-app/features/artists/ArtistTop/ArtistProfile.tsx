import Divider from '@mui/material/Divider'
import Link from '@mui/material/Link'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, SNSIconButton } from 'quorel-ui'
import { useState } from 'react'
import { ModalHeader } from '#/components/layout/ModalHeader'
import { styleMixins } from '#/components/layout/styleMixins'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { linkTo } from '#/shell/navigation/openLink'
import type { useArtistTop } from './useArtistTop'

type Artist = NonNullable<ViewProps<typeof useArtistTop>['state']['artist']>
type Props = { artist: Artist; onClickShare: () => unknown }

const networks = [
  ['instagram', SNSIconButton.Instagram],
  ['twitter', SNSIconButton.Twitter],
  ['tiktok', SNSIconButton.Tiktok],
  ['facebook', SNSIconButton.Facebook],
  ['youtube', SNSIconButton.Youtube],
] as const

export function ArtistProfile({ artist, onClickShare }: Props) {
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
      <BottomSheetModal open={open} onClose={() => setOpen(false)} breakpoints={[0, 0.75]} handle>
        <ModalHeader title={artist.displayName} onClose={() => setOpen(false)} />
        <Profile artist={artist} onClickShare={onClickShare} />
      </BottomSheetModal>
    </Stack>
  )
}

const Profile = ({ artist: { profileText, sns, textLink }, onClickShare }: Props) => (
  <Stack spacing={6} sx={{ px: 5, py: 6 }}>
    <Typography variant="body2" sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
      {profileText}
    </Typography>
    <Stack direction="row" spacing={6} sx={{ justifyContent: 'center' }}>
      {networks.map(([name, NetworkButton]) => {
        const target = linkTo(sns?.[name])
        return target.href && <NetworkButton key={name} size="large" {...target} />
      })}
      <SNSIconButton.Share size="large" onClick={onClickShare} />
    </Stack>
    <Stack divider={<Divider />}>
      {textLink?.map(
        (link, index) =>
          link?.content && (
            <Link
              key={index}
              {...linkTo(link.uri)}
              variant="body2"
              color="primary"
              underline="none"
              sx={{ display: 'flex', alignItems: 'center', minHeight: 52 }}
            >
              {link.content}
            </Link>
          ),
      )}
    </Stack>
  </Stack>
)
