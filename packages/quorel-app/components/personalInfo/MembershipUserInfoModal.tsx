import Typography from '@mui/material/Typography'
import { Button, DialogButton, IconButton, Icons, InformationModal } from 'quorel-ui'
import { useEffect, useState } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { useTranslator } from '#/i18n/useTranslator'
import { getRegisterNewMembership } from '#/shell/device/preferences'
import { routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { MembershipPersonalInfoNotice } from './MembershipPersonalInfoNotice'
import { MembershipUserInfoFormStep } from './MembershipUserInfoFormStep'

interface MembershipUserInfoModalProps {
  open: boolean
  onClose: () => void
  /** The information is saved and the phone number verified. */
  onCompleted: () => void
}

export default function MembershipUserInfoModal({
  open,
  onClose,
  onCompleted,
}: MembershipUserInfoModalProps) {
  const { t } = useTranslator('membershipUserInfo')
  const [isSuccessOpen, setSuccessOpen] = useState(false)
  const [isNewMembership, setNewMembership] = useState(false)
  // biome-ignore lint/correctness/useExhaustiveDependencies: read anew at each opening and closing
  useEffect(() => void getRegisterNewMembership().then(setNewMembership), [open])

  const close = <IconButton.Close aria-label={t('close')} sx={{ mr: '-8px' }} onClick={onClose} />
  return (
    <>
      <FullScreenPageModal open={open} onClose={onClose}>
        <BaseLayout margin header={{ title: t('title'), right: close }}>
          <MembershipPersonalInfoNotice />
          <MembershipUserInfoFormStep
            onCompleted={() => {
              onCompleted()
              setSuccessOpen(true)
            }}
          />
        </BaseLayout>
        <NoticeDialog isNewMembership={isNewMembership} />
      </FullScreenPageModal>
      <SuccessDialog
        open={isSuccessOpen}
        isNewMembership={isNewMembership}
        onClose={() => setSuccessOpen(false)}
      />
    </>
  )
}

function NoticeDialog({ isNewMembership }: { isNewMembership: boolean }) {
  const { t } = useTranslator('membershipUserInfo')
  const [open, setOpen] = useState(true)
  const close = () => setOpen(false)
  return (
    <InformationModal
      open={open}
      onClose={close}
      title={
        <>
          <Icons.Info color="error" sx={{ width: 40, height: 40 }} />
          <Typography variant="h5" component="h2" sx={{ mt: 2, mb: 3 }}>
            {t(isNewMembership ? 'noticeRegisterModalTitle' : 'noticeRegisterModalTitleV2')}
          </Typography>
        </>
      }
      content={t(isNewMembership ? 'noticeRegisterModalDesc' : 'noticeRegisterModalDescV2')}
      buttons={<DialogButton onClick={close}>{t('enterYourInfo')}</DialogButton>}
    />
  )
}

type SuccessDialogProps = { open: boolean; isNewMembership: boolean; onClose: () => void }

function SuccessDialog({ open, isNewMembership, onClose }: SuccessDialogProps) {
  const { t } = useTranslator('membershipUserInfo')
  const { router } = useRouteNavigation()
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('registerUserInfoSuccessModalTitle')}
      content={t(isNewMembership ? 'registerUserInfoSuccessModalDesc' : 'updateUserInfoSuccessModalDesc')}
      buttons={
        <>
          <DialogButton onClick={onClose}>{t('close')}</DialogButton>
          {router.pathname !== routes.MembershipManagement && (
            <Button variant="text" color="primary" href={routes.MembershipManagement} onClick={onClose}>
              {t('viewMembershipManagement')}
            </Button>
          )}
        </>
      }
    />
  )
}
