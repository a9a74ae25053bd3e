import Divider from '@mui/material/Divider'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import type { ReactNode } from 'react'
import { PlainBox, SectionBox } from '#/components/layout/boxes'
import { useTranslator } from '#/i18n/useTranslator'

export function ModalHeader({
  title,
  onClose,
  back = false,
  onBack,
}: {
  title: ReactNode
  onClose: () => void
  back?: boolean
  /** A way back beside the way out. */
  onBack?: () => void
}) {
  const { t } = useTranslator('frame')
  // Both buttons keep their place, so that the title stays centred.
  const shown = (visible: boolean) => ({ visibility: visible ? 'visible' : 'hidden' }) as const
  return (
    <SectionBox>
      <PlainBox sx={{ display: 'flex', alignItems: 'center', height: 55, px: 3 }}>
        <IconButton.Back
          size="small"
          aria-label={t('back')}
          onClick={onBack ?? onClose}
          sx={shown(back || !!onBack)}
        />
        <Typography variant="h6" component="h2" sx={{ flex: 1, textAlign: 'center' }}>
          {title}
        </Typography>
        <IconButton.Close size="small" aria-label={t('close')} onClick={onClose} sx={shown(!back)} />
      </PlainBox>
      <Divider />
    </SectionBox>
  )
}
