import { DialogButton, InformationModal, type InformationModalProps } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

type NoticeProps = { open: boolean; onClose: () => void }

/** Says something and has one button, which closes it. */
export function OkNotice(props: NoticeProps & Pick<InformationModalProps, 'title' | 'content'>) {
  const { t } = useTranslator()
  const ok = <DialogButton onClick={props.onClose}>{t('ok')}</DialogButton>
  return <InformationModal content="" {...props} buttons={ok} />
}

export function NftIssuingNoticeModal(props: NoticeProps) {
  const { t } = useTranslator('ownedItemDetail')
  return <OkNotice {...props} title={t('nftIssuingTitle')} content={t('nftIssuingContent')} />
}

export function WallpaperSetNoticeModal({ unset, ...props }: NoticeProps & { unset: boolean }) {
  const { t } = useTranslator('ownedItemDetail')
  return (
    <InformationModal
      {...props}
      title={t(unset ? 'cancelBackground' : 'setBackground')}
      content=""
      cancelText={t('close')}
      buttons={<DialogButton href={generatePath(routes.MyProfile)}>{t('checkProfile')}</DialogButton>}
    />
  )
}
