import Typography from '@mui/material/Typography'
import { PageHeader } from '#/components/layout/PageHeader'
import { CenteredMessage } from '#/components/states/CenteredMessage'
import { ViewerCloseButton } from '#/components/viewer/parts'
import { useTranslator } from '#/i18n/useTranslator'
import type { ReaderProps } from './readerProps'

/** Stands in for a reader that isn't there yet. */
export function ComingReader({ onClose }: ReaderProps) {
  const { t } = useTranslator('coming')
  return (
    <>
      <PageHeader left={<ViewerCloseButton onClose={onClose} />} />
      <CenteredMessage message={<Typography color="textSecondary">{t('message')}</Typography>} />
    </>
  )
}
