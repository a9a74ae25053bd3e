import { CautionText, TextLink } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { usePersonalInfoModal } from './personalInfoModal'

/** Tells a member that the membership needs their personal information, where asked with the way to it. */
export function MembershipPersonalInfoNotice({ visibleLink = false }: { visibleLink?: boolean }) {
  const { t } = useTranslator('membershipUserInfo')
  const { showModal } = usePersonalInfoModal()
  return (
    <CautionText sx={{ my: 4, p: 3, borderRadius: 1 }}>
      {t('noticeRegisterModalDescV2')}{' '}
      {visibleLink && (
        <TextLink component="button" type="button" variant="inherit" onClick={() => showModal?.()}>
          {t('enterYourInfo')}
        </TextLink>
      )}
    </CautionText>
  )
}
