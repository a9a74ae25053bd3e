import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import { type MouseEventHandler, type ReactNode, useState } from 'react'
import { MembersOnlyNotice } from '#/components/memberships/MembersOnlyNotice'
import { usePersonalInfoModal } from '#/components/personalInfo/personalInfoModal'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

interface ThreadCardLinkProps {
  isAccessible: boolean
  isShowModalPersonalInfoRequire: boolean
  /** Of the thread. */
  id: string
  artistId: string
  displayName: string
  onClick?: MouseEventHandler<HTMLElement>
  children: ReactNode
}

/** Opens the thread, or says what keeps it closed. */
export function ThreadCardLink({
  isAccessible,
  isShowModalPersonalInfoRequire,
  id,
  artistId,
  displayName,
  onClick,
  children,
}: ThreadCardLinkProps) {
  const { t } = useTranslator('artistThreads')
  const { showModal } = usePersonalInfoModal()
  const [open, setOpen] = useState(false)
  const isOpenable = isAccessible && !isShowModalPersonalInfoRequire

  return (
    <Box sx={{ width: 1 }}>
      <ButtonBase
        {...(isOpenable && { href: generatePath(routes.ArtistThreadDetail, { threadId: id }) })}
        onClick={(event) => {
          if (!isAccessible) setOpen(true)
          else if (isShowModalPersonalInfoRequire) showModal?.()
          onClick?.(event)
        }}
        sx={{ display: 'flex', width: 1, textAlign: 'start' }}
      >
        {children}
      </ButtonBase>
      {!isAccessible && (
        <MembersOnlyNotice
          open={open}
          onClose={() => setOpen(false)}
          title={t('viewMemberInfoTitle')}
          content={t('viewMemberInfoDesc', { displayName })}
          cancelText={t('close')}
          detailText={t('seeDetail')}
          artistId={artistId}
        />
      )}
    </Box>
  )
}
