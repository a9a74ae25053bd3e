import Link from '@mui/material/Link'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SNSIconButton } from 'quorel-ui'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { linkTo } from '#/shell/navigation/openLink'
import type { ArtistProfileProps } from './ArtistProfile'

type Props = ArtistProfileProps & { open: boolean; onClose: () => void }

const networks = [
  ['instagram', SNSIconButton.Instagram],
  ['twitter', SNSIconButton.Twitter],
  ['tiktok', SNSIconButton.Tiktok],
  ['facebook', SNSIconButton.Facebook],
  ['youtube', SNSIconButton.Youtube],
] as const

export default function ArtistProfileSheet({ open, onClose, ...profile }: Props) {
  return (
    <BottomSheetModal open={open} onClose={onClose} breakpoints={[0, 0.75]} handle>
      <ModalHeader title={profile.artist.displayName} onClose={onClose} />
      <Profile {...profile} />
    </BottomSheetModal>
  )
}

const Profile = ({ artist: { profileText, sns, textLink }, onClickShare }: ArtistProfileProps) => (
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
    <Stack>
      {textLink?.map(
        (link, index) =>
          link?.content && (
            <Link
              key={index}
              {...linkTo(link.uri)}
              variant="body2"
              color="primary"
              underline="none"
              sx={{
                display: 'flex',
                alignItems: 'center',
                minHeight: 52,
                borderBottom: 1,
                borderColor: 'grey.100',
              }}
            >
              {link.content}
            </Link>
          ),
      )}
    </Stack>
  </Stack>
)
