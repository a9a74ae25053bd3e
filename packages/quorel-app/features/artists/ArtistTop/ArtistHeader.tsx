import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, IconButton } from 'quorel-ui'
import type { MouseEvent, ReactNode } from 'react'
import { ArtistMenuButton } from '#/components/layout/ArtistTabPage'
import { PageHeader } from '#/components/layout/PageHeader'
import { styleMixins } from '#/components/layout/styleMixins'
import { useLoginGate } from '#/components/login/loginGate'
import { HeaderImageSection } from '#/components/media/HeaderImageSection'
import type { ViewProps } from '#/components/page'
import { RankingMedal } from '#/components/rankings/RankingMedal'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { isArtistHeaderGradientHidden } from '#/shell/config/tenantTraits'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useArtistTheme } from '#/shell/theme/ArtistThemeProvider'
import { LiveButton } from './LiveButton'
import type { useArtistTop } from './useArtistTop'

type Props = ViewProps<typeof useArtistTop>
type State = Props['state']

const { modules, applicationType } = runtimeConfig
const isStandalone = applicationType === 'standalone'

interface ArtistPictureHeaderProps {
  state: State
  gradationMask: boolean
  /** Buttons at the right, before those of an application for one artist. */
  buttons?: ReactNode
  /** Beside the artist's name. */
  action: ReactNode
}

/** The artist's picture with name and buttons over it. */
export function ArtistPictureHeader({ state, gradationMask, buttons, action }: ArtistPictureHeaderProps) {
  const { t } = useTranslator()
  const { bgImage } = useArtistTheme()
  const { artist, user } = state
  return (
    <HeaderImageSection
      hasSafeArea
      imageUri={artist?.avatar?.mediumUri}
      bgImage={bgImage}
      gradationMask={gradationMask}
    >
      <PageHeader
        position="static"
        bgcolor="transparent"
        sx={{ pt: 0 }}
        left={<ArtistMenuButton viewer={state.tab.viewer} />}
        right={
          <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
            {buttons}
            {isStandalone && user && (
              <>
                {modules.campaign && modules.mission && (
                  <IconButton.Event
                    {...overPicture}
                    aria-label={t('event')}
                    href={generatePath(routes.GlobalEvents)}
                  />
                )}
                <IconButton.Notice
                  {...overPicture}
                  aria-label={t('notification')}
                  href={generatePath(routes.Notifications)}
                />
              </>
            )}
          </Stack>
        }
      />
      {!isStandalone && (
        <Stack direction="row" spacing={2} sx={{ mt: 'auto', px: 5, pb: 2, alignItems: 'flex-end' }}>
          <Box sx={{ flex: 1, minWidth: 0 }}>
            <Typography variant="h1" sx={{ ...styleMixins.lineCamp(2), overflowWrap: 'anywhere' }}>
              {artist?.displayName}
            </Typography>
            <Typography variant="body2" color="textSecondary" noWrap>
              {artist?.formattedAccountId}
            </Typography>
          </Box>
          {action}
        </Stack>
      )}
    </HeaderImageSection>
  )
}

const overPicture = { bgcolor: 'background.default', color: 'text.primary' }

export function ArtistHeader({
  state,
  onFollow,
  onUnfollow,
}: Pick<Props, 'state' | 'onFollow' | 'onUnfollow'>) {
  const { t } = useTranslator('artistTop')
  const { handleLoginModal } = useLoginGate()
  const { artist, artistId, myRanking, hasMission } = state
  const rank = myRanking?.rank
  const isFollowing = !!artist?.follower
  return (
    <ArtistPictureHeader
      state={state}
      gradationMask={!isArtistHeaderGradientHidden()}
      buttons={
        <>
          <LiveButton state={state} />
          {!!rank && rank <= 10 && (
            <ButtonBase
              href={generatePath(routes.ArtistRanking, { artistId })}
              aria-label={`${t('globalHome:organizationArtistRankingTitle')} ${rank}`}
              sx={{ width: 48, height: 48 }}
            >
              <RankingMedal rank={rank} size="xSmall" />
            </ButtonBase>
          )}
          {hasMission && modules.mission && (
            <IconButton.Mission
              {...overPicture}
              aria-label={t('mission')}
              href={generatePath(routes.ArtistMissions, { artistId })}
            />
          )}
        </>
      }
      action={
        <Button
          size="small"
          variant={isFollowing ? 'outlined' : 'contained'}
          aria-pressed={isFollowing}
          onClick={handleLoginModal<MouseEvent>(isFollowing ? onUnfollow : onFollow)}
          sx={{
            flexShrink: 0,
            display: 'inline-grid',
            justifyItems: 'center',
            px: 2,
            border: isFollowing ? undefined : '1px solid transparent',
            py: '3px',
            '& > span': { gridArea: '1 / 1' },
          }}
        >
          {/* Both texts take room, so that the name beside the button never moves. */}
          <span style={{ visibility: isFollowing ? 'hidden' : undefined }}>{t('follow')}</span>
          <span style={{ visibility: isFollowing ? undefined : 'hidden' }}>{t('following')}</span>
        </Button>
      }
    />
  )
}
