import Avatar from '@mui/material/Avatar'
import Badge from '@mui/material/Badge'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { MenuListItem } from 'quorel-ui'
import type { Ref } from 'react'
import { SectionBox } from '#/components/layout/boxes'
import type { ViewProps } from '#/components/page'
import { HomeListSection } from '#/components/sections/HomeListSection'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { MyEventTicketCard } from '../MyEventTicketCard'
import { type MenuViewer, profileMenuEntries, profileShortcuts } from './profileEntries'
import type { useMyProfile } from './useMyProfile'

type State = ViewProps<typeof useMyProfile>['state']

export function MyProfileShortcuts() {
  const { t } = useTranslator('myProfile')
  return (
    <Stack direction="row" sx={{ height: 116, mt: 4, pt: 4, px: 5, justifyContent: 'space-evenly' }}>
      {profileShortcuts().map(({ title, Button, href }) => (
        <Stack key={title} spacing={1} sx={{ alignItems: 'center' }}>
          <Button
            href={href}
            aria-label={t(title)}
            bgcolor="grey.50"
            sx={{ '&& svg, &&:hover svg': { color: 'grey.500' } }}
          />
          <Typography aria-hidden variant="caption" sx={caption}>
            {t(title)}
          </Typography>
        </Stack>
      ))}
    </Stack>
  )
}

const caption = { minWidth: 51, height: 44, textAlign: 'center', whiteSpace: 'pre-line' } as const

export function MyEventTicketsSection({ tickets }: Pick<State, 'tickets'>) {
  const { t } = useTranslator('userProfile')
  if (!tickets.length) return null
  return (
    <HomeListSection
      title={t('eventTicket')}
      trans={t('toList')}
      listHref={generatePath(routes.MyTickets)}
      spacing={2}
      items={tickets}
      renderItem={({ key, ticket }) => <MyEventTicketCard key={key} {...ticket} width={316} />}
    />
  )
}

const face = { width: 64, height: 64 }

const FaceSkeleton = () => <Skeleton variant="circular" {...face} />

export function MyFollowedArtists({ followees, loading }: Pick<State, 'followees' | 'loading'>) {
  const { t } = useTranslator('myProfile')
  return (
    <HomeListSection
      title={t('artistFollow')}
      spacing={4}
      cardWidth={face.width}
      loading={loading}
      loadingItemLength={6}
      LoadingComponent={FaceSkeleton}
      EmptyComponent={
        <Typography variant="body2" color="textSecondary" sx={{ px: 5 }}>
          {t('artistFollowEmpty')}
        </Typography>
      }
      items={followees}
      renderItem={({ id, artist }) => (
        <ButtonBase
          key={id}
          href={generatePath(routes.ArtistTop, { artistId: artist?.id ?? '#' })}
          sx={{ display: 'flex', borderRadius: '50%' }}
        >
          <Avatar src={artist?.avatar?.smallUri ?? undefined} alt={artist?.displayName ?? ''} sx={face} />
        </ButtonBase>
      )}
    />
  )
}

const dot = { '& .MuiBadge-dot': { width: 12, height: 12, borderRadius: '50%', bgcolor: 'like.tap' } }

export function MyProfileMenu({ ref, ...viewer }: MenuViewer & { ref: Ref<HTMLElement> }) {
  const { t } = useTranslator('myProfile')
  return (
    <SectionBox ref={ref}>
      <Typography variant="h3" component="h2" sx={{ px: 5, mb: 2 }}>
        {t('menu')}
      </Typography>
      {profileMenuEntries(viewer).map((entry) => (
        <MenuListItem
          key={entry.title}
          title={t(entry.title)}
          href={entry.href}
          icon={
            <Badge variant="dot" invisible={!entry.dot} sx={dot}>
              <entry.Icon sx={{ fontSize: 24, color: 'grey.500' }} />
            </Badge>
          }
          sx={{
            minHeight: { xs: 52, md: 56 },
            px: { xs: 5, md: 5 },
            borderBottom: 1,
            borderColor: 'grey.100',
          }}
        />
      ))}
    </SectionBox>
  )
}
