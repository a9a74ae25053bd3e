import Box from '@mui/material/Box'
import ButtonBase from '@mui/material/ButtonBase'
import type { MouseEventHandler, ReactNode } from 'react'
import { MembersOnlyNotice } from '#/components/memberships/MembersOnlyNotice'
import { accessOf } from '#/components/memberships/premiumAccess'
import { usePremiumLink } from '#/components/memberships/usePremiumLink'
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
  const { link, notice } = usePremiumLink(
    accessOf(isAccessible, isShowModalPersonalInfoRequire),
    generatePath(routes.ArtistThreadDetail, { threadId: id }),
  )

  return (
    <Box sx={{ width: 1 }}>
      <ButtonBase
        {...link}
        onClick={(event) => {
          link.onClick?.()
          onClick?.(event)
        }}
        sx={{ display: 'flex', width: 1, textAlign: 'start' }}
      >
        {children}
      </ButtonBase>
      {!isAccessible && (
        <MembersOnlyNotice
          {...notice}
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
