import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import { type ReactNode, useState } from 'react'
import type { PostBoxFragment } from '#/api/fragments/posts.generated'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { MembersOnlyPostNotice } from './MembersOnlyPostNotice'

interface PostCardLinkAreaProps {
  clickable?: boolean
  postId: string
  planId?: string | null
  planTitle?: string | null
  artist?: Pick<NonNullable<PostBoxFragment['artist']>, 'id' | 'displayName'> | null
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
  postId,
  planId,
  planTitle,
  artist,
  isAccessible,
  isConsole,
  isShowModalPersonalInfoRequire,
  children,
}: PostCardLinkAreaProps) {
  const { t } = useTranslator('frame')
  const { showModal } = usePersonalInfoModal()
  const [open, setOpen] = useState(false)
  const displayName = artist?.displayName ?? ''
  const page = isConsole ? routes.ConsolePostDetail : routes.PostDetail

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
          {...(isAccessible && !isShowModalPersonalInfoRequire && { href: generatePath(page, { postId }) })}
          onClick={() => {
            if (!isAccessible) setOpen(true)
            else if (isShowModalPersonalInfoRequire) showModal?.()
          }}
          aria-label={`${t('openPost')} ${displayName}`}
          sx={{ position: 'absolute', inset: 0, zIndex: 1 }}
        />
      )}
      {!isAccessible && (
        <MembersOnlyPostNotice
          open={open}
          onClose={() => setOpen(false)}
          post={{ planId, planTitle, artist }}
        />
      )}
    </Box>
  )
}
