import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import type { MouseEventHandler } from 'react'
import type { ThreadBoxFragment } from '#/api/fragments/community.generated'
import { styleMixins } from '#/components/layout/styleMixins'
import { CoverPicture } from '#/components/media/CoverPicture'
import { patternOf } from '#/components/media/pattern'
import { useTranslator } from '#/i18n/useTranslator'
import { ThreadCardLink } from './ThreadCardLink'
import { ThreadCategoryChip } from './ThreadCategoryChip'

export interface ThreadCardProps {
  thread: ThreadBoxFragment
  /** The viewer is a member of the artist's membership. */
  hasPatron?: boolean
  /** The viewer still has to give the information that the membership requires. */
  isShowModalPersonalInfoRequire?: boolean
  width?: number | string
  onClick?: MouseEventHandler<HTMLElement>
}

export function ThreadCard({
  thread,
  hasPatron,
  isShowModalPersonalInfoRequire,
  width = '100%',
  onClick,
}: ThreadCardProps) {
  const { id, name, thumbnail, isPremium, isOfficial, category, latestComment, userUnread, artist } = thread
  const { t } = useTranslator('frame')
  const unread = userUnread?.unreadMentionCount
  return (
    <Box sx={{ width }}>
      <ThreadCardLink
        isAccessible={!!thread.isAccessible || !!hasPatron}
        isShowModalPersonalInfoRequire={!!isShowModalPersonalInfoRequire && !!isPremium}
        id={id}
        artistId={artist?.id ?? ''}
        displayName={artist?.displayName ?? ''}
        onClick={onClick}
      >
        <Stack direction="row" spacing={3} sx={{ width: 1, alignItems: 'center' }}>
          <Box
            style={thumbnail?.mediumUri ? undefined : { backgroundImage: patternOf(id) }}
            sx={{
              position: 'relative',
              flexShrink: 0,
              width: 85,
              height: 64,
              borderRadius: 2,
              overflow: 'hidden',
              bgcolor: 'grey.100',
              backgroundSize: 150,
            }}
          >
            <CoverPicture src={thumbnail?.mediumUri} />
            {isPremium && (
              <Box
                sx={{
                  position: 'absolute',
                  inset: 0,
                  display: 'grid',
                  placeItems: 'center',
                  bgcolor: 'rgba(0,0,0,0.5)',
                }}
              >
                <Icons.MembersOnly color="white" />
              </Box>
            )}
          </Box>
          <Stack sx={{ flex: 1, minWidth: 0 }}>
            <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
              <Stack sx={{ flex: 1, minWidth: 0 }}>
                <Typography variant="subtitle1" component="span" sx={styleMixins.lineCamp(1)}>
                  {name}
                </Typography>
                <Typography
                  variant="caption"
                  color="textSecondary"
                  sx={{ minHeight: 16, ...styleMixins.lineCamp(1) }}
                >
                  {latestComment?.content}
                </Typography>
              </Stack>
              {!!unread && (
                <Typography
                  variant="overline"
                  aria-label={t('unreadMentions', { count: unread })}
                  sx={{
                    display: 'grid',
                    placeItems: 'center',
                    minWidth: 20,
                    height: 20,
                    px: 1,
                    boxSizing: 'border-box',
                    borderRadius: '10px',
                    bgcolor: 'like.main',
                    color: 'white',
                  }}
                >
                  {unread}
                </Typography>
              )}
            </Stack>
            <Stack direction="row" spacing={2} sx={{ mt: 1, alignItems: 'center', minHeight: 20 }}>
              {(isOfficial || category) && (
                <ThreadCategoryChip isOfficial={isOfficial} category={category ?? ''} />
              )}
              <Box sx={{ flex: 1 }} />
              {thread.isAllowNotification === false && (
                <Icons.AudioOff sx={{ fontSize: 16, color: 'grey.300' }} />
              )}
              <Typography variant="caption" color="textSecondary" noWrap>
                {latestComment?.formattedCreatedAt ?? thread.formattedCreatedAt}
              </Typography>
            </Stack>
          </Stack>
        </Stack>
      </ThreadCardLink>
    </Box>
  )
}

export const ThreadCardSkeleton = ({ width = '100%' }: { width?: number | string }) => (
  <Stack direction="row" spacing={3} sx={{ width, alignItems: 'center' }}>
    <Skeleton variant="rectangular" width={85} height={68} sx={{ borderRadius: 2, flexShrink: 0 }} />
    <Stack spacing={2} sx={{ flex: 1 }}>
      <Skeleton variant="rectangular" height={15} />
      <Skeleton variant="rectangular" height={15} />
      <Stack direction="row" sx={{ justifyContent: 'space-between' }}>
        <Skeleton variant="rectangular" width="40%" height={12} />
        <Skeleton variant="rectangular" width="20%" height={12} />
      </Stack>
    </Stack>
  </Stack>
)
