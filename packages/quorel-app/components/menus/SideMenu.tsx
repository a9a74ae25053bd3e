import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton, Icons, MenuListItem } from 'quorel-ui'
import type { MouseEvent, ReactNode } from 'react'
import type { MemberArtistFragment } from '#/api/fragments/memberships.generated'
import type { FollowArtistsFragment } from '#/api/fragments/users.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { type ItemOf, itemsOf } from '#/shell/data/connection'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useTrackWithKey } from '#/shell/services/analytics'
import { useCurrentUser } from '#/shell/session/session'
import type { TabViewer } from '../layout/SideMenuButton'
import { useLoginGate } from '../login/loginGate'
import { MenuShortcut, SideDrawer } from './SideDrawer'
import { needsAttention, type SideMenuEntry, sideMenuEntries } from './sideMenuEntries'

type SideMenuProps = TabViewer & { open?: boolean; onClose: () => void }

/** The fan's own places and artists. */
export const SideMenu = ({ open = false, onClose, ...viewer }: SideMenuProps) => (
  <SideDrawer open={open} onClose={onClose} width={280}>
    <Content {...viewer} onClose={onClose} />
  </SideDrawer>
)

function Content({
  onClose,
  user,
  isArtist,
  memberArtists,
  followArtists,
}: TabViewer & Pick<SideMenuProps, 'onClose'>) {
  const { t } = useTranslator('sideMenu')
  const { user: account } = useCurrentUser()
  const { modules } = runtimeConfig
  const followed = itemsOf(followArtists)
  const entries = sideMenuEntries({ account, user, isArtist })

  return (
    <>
      <Profile user={user} onClose={onClose} />
      {needsAttention(user) && (
        <ButtonBase
          href={generatePath(routes.Management)}
          onClick={onClose}
          sx={{
            justifyContent: 'start',
            gap: 2,
            px: 5,
            py: 3,
            bgcolor: 'grey.50',
            color: 'like.tap',
            textAlign: 'start',
            boxShadow: 2,
          }}
        >
          <Icons.Info sx={{ fontSize: 20, color: 'inherit' }} />
          <Typography variant="subtitle2" component="span" color="inherit">
            {t('managementNotification')}
          </Typography>
        </ButtonBase>
      )}
      {!!entries.length && (
        <Box sx={{ display: 'grid', gridTemplateColumns: 'repeat(4, 1fr)', rowGap: 4, px: 3, py: 4 }}>
          {entries.map((entry) => (
            <Shortcut key={entry.title} entry={entry} onClose={onClose} />
          ))}
        </Box>
      )}
      {modules.membership && !!memberArtists?.length && (
        <ArtistRows title={t('artistMember')}>
          {memberArtists.map(({ artist }) => (
            <ArtistRow key={artist?.id} artist={artist} onClose={onClose} />
          ))}
        </ArtistRows>
      )}
      {!!followed.length && (
        <ArtistRows title={t('artistFollowing')}>
          {followed.map(({ artist }) => (
            <ArtistRow
              key={artist?.id}
              artist={artist}
              onClose={onClose}
              divided
              withThreads={modules.membership}
            />
          ))}
        </ArtistRows>
      )}
    </>
  )
}

function Profile({ user, onClose }: Pick<SideMenuProps, 'user' | 'onClose'>) {
  const { t } = useTranslator('sideMenu')
  const { user: account } = useCurrentUser()
  return (
    <ButtonBase
      href={generatePath(account ? routes.MyProfile : routes.Top)}
      onClick={onClose}
      sx={{ flexShrink: 0, justifyContent: 'start', gap: 3, height: 76, px: 5, textAlign: 'start' }}
    >
      {account?.isSigned ? (
        <Avatar src={user?.avatar?.mediumUri ?? account.avatarUrl} alt="" sx={{ width: 44, height: 44 }} />
      ) : (
        <Icons.MemberShip sx={{ fontSize: 44 }} />
      )}
      <Typography variant="h5" component="span" sx={{ flex: 1, minWidth: 0, ...styleMixins.lineCamp(1) }}>
        {account?.isSigned ? (user?.displayName ?? account.displayName) : t('newRegisterOrLogin')}
      </Typography>
      <Icons.ChevronRight fontSize="small" />
    </ButtonBase>
  )
}

function Shortcut({ entry, onClose }: { entry: SideMenuEntry; onClose: () => void }) {
  const { t } = useTranslator('sideMenu')
  const track = useTrackWithKey()
  const { handleLoginModal } = useLoginGate()
  const { title, Icon, href, event, allowGuest } = entry
  const open = handleLoginModal<MouseEvent>(onClose, allowGuest)
  return (
    <MenuShortcut
      title={t(title)}
      Icon={Icon}
      href={href}
      dot={entry.dot}
      onClick={(click) => {
        if (event) track(...event)
        open(click)
      }}
    />
  )
}

const ArtistRows = ({ title, children }: { title: string; children: ReactNode }) => (
  <Stack component="section" sx={{ pt: 4 }}>
    <Typography variant="subtitle2" component="h2" color="textSecondary" sx={{ px: 5, pb: 2 }}>
      {title}
    </Typography>
    {children}
  </Stack>
)

type Followed = NonNullable<ItemOf<NonNullable<FollowArtistsFragment['edges']>[number]['node']>['artist']>

interface ArtistRowProps {
  /** With the threads also how many mentions are unread. */
  artist: (NonNullable<MemberArtistFragment['artist']> & Partial<Followed>) | null
  withThreads?: boolean
  divided?: boolean
  onClose: () => void
}

function ArtistRow({ artist, withThreads, divided, onClose }: ArtistRowProps) {
  const { t } = useTranslator('frame')
  const artistId = artist?.id ?? ''
  const name = artist?.displayName ?? ''
  const unread = artist?.totalUnreadMentionCount ?? 0
  return (
    <Box sx={{ position: 'relative', borderBottom: divided ? 1 : 0, borderColor: 'grey.100' }}>
      <MenuListItem
        href={generatePath(routes.ArtistTop, { artistId })}
        onClick={onClose}
        icon={<Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />}
        title={name}
        bgcolor="grey.50"
        primaryTypographyProps={{ sx: styleMixins.lineCamp(1) }}
        sx={{ height: 56, px: 5, pr: withThreads ? '64px' : 5, gridTemplateColumns: 'auto minmax(0, 1fr)' }}
      />
      {withThreads && (
        <IconButton.Thread
          href={generatePath(routes.ArtistThreads, { artistId })}
          onClick={onClose}
          aria-label={[name, t('common:community'), unread && t('unreadMentions', { count: unread })]
            .filter(Boolean)
            .join(' ')}
          badge={{
            badgeContent: unread,
            sx: {
              '& .MuiBadge-badge': {
                minWidth: 16,
                width: 16,
                height: 16,
                p: 0,
                bgcolor: 'like.tap',
                color: 'common.white',
                fontSize: 8,
                fontWeight: 'bold',
              },
            },
          }}
          sx={{ position: 'absolute', top: 'calc(50% - 20px)', right: 12, width: 40, height: 40 }}
        />
      )}
    </Box>
  )
}
