import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import type { ReactNode } from 'react'
import { accessOf } from '#/components/memberships/premiumAccess'
import { usePremiumLink } from '#/components/memberships/usePremiumLink'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { MembersOnlyPostNotice, type MembersOnlyPostNoticeProps } from './MembersOnlyPostNotice'

interface PostCardLinkAreaProps {
  clickable?: boolean
  post: MembersOnlyPostNoticeProps['post'] & { id: string }
  isAccessible: boolean
  isConsole?: boolean
  isShowModalPersonalInfoRequire: boolean
  children: ReactNode
}

/** What stands above the tap area, and can be pressed by itself. */
export const aboveTapArea = { position: 'relative', zIndex: 2 } as const

/** Lays one tap area over a post: to its page, or to what keeps it closed. */
export function PostCardLinkArea({
  clickable = true,
  post,
  isAccessible,
  isConsole,
  isShowModalPersonalInfoRequire,
  children,
}: PostCardLinkAreaProps) {
  const { t } = useTranslator('frame')
  const { link, notice } = usePremiumLink(
    accessOf(isAccessible, isShowModalPersonalInfoRequire),
    generatePath(isConsole ? routes.ConsolePostDetail : routes.PostDetail, { postId: post.id }),
  )

  return (
    <Box
      sx={{
        position: 'relative',
        isolation: 'isolate',
        display: 'flex',
        flexDirection: 'column',
        width: 1,
        minHeight: 1,
        bgcolor: clickable ? 'grey.50' : undefined,
      }}
    >
      {children}
      {clickable && (
        <ButtonBase
          {...link}
          aria-label={`${t('openPost')} ${post.artist?.displayName ?? ''}`}
          sx={{ position: 'absolute', inset: 0, zIndex: 1 }}
        />
      )}
      {!isAccessible && <MembersOnlyPostNotice {...notice} post={post} />}
    </Box>
  )
}
