import { DialogButton, InformationModal } from 'quorel-ui'
import type { ReactNode } from 'react'
import { generatePath, routes } from '#/shell/navigation/routes'

interface MembersOnlyNoticeProps {
  open: boolean
  onClose: () => void
  title: ReactNode
  content?: ReactNode
  cancelText: ReactNode
  /** Text of the button that leads to the artist's membership. */
  detailText: ReactNode
  artistId?: string | null
  onDetail?: () => void
}

/** Says that something is for members only, and how to become one. */
export const MembersOnlyNotice = ({
  content = '',
  detailText,
  artistId,
  onDetail,
  ...props
}: MembersOnlyNoticeProps) => (
  <InformationModal
    {...props}
    content={content}
    buttons={
      <DialogButton
        {...(artistId && { href: generatePath(routes.ArtistMembership, { artistId }) })}
        onClick={onDetail}
      >
        {detailText}
      </DialogButton>
    }
  />
)
