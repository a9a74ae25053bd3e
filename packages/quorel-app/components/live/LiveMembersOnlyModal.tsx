import { DialogButton, InformationModal } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

interface Props {
  open: boolean
  onClose: () => void
  artistId?: string | null
  displayName?: string | null
}

export function LiveMembersOnlyModal({ artistId, displayName, ...modal }: Props) {
  const { t } = useTranslator('artistTop')
  const href = artistId ? generatePath(routes.ArtistMembership, { artistId }) : undefined
  return (
    <InformationModal
      {...modal}
      title={t('liveViewMemberTitle')}
      content={t('liveViewMemberDesc', { displayName: displayName ?? '' })}
      cancelText={t('cancel')}
      buttons={<DialogButton href={href}>{t('seeMore')}</DialogButton>}
    />
  )
}
