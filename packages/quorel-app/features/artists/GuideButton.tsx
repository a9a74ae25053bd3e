import { IconButton } from 'quorel-ui'
import { useState } from 'react'
import { BaseLayout } from '#/components/layout/BaseLayout'
import { StorageImage } from '#/components/media/StorageImage'
import { FullScreenPageModal } from '#/components/overlays/FullScreenPageModal'
import { useTranslator } from '#/i18n/useTranslator'
import { runtimeConfig } from '#/shell/config/runtimeConfig'

interface GuideButtonProps {
  title: string
  picture: 'threadInfo' | 'artistTradeInfo'
  onOpen?: () => void
}

/** The help button of a header, with the page of one picture that it opens. */
export function GuideButton({ title, picture, onOpen }: GuideButtonProps) {
  const { t } = useTranslator('frame')
  const [open, setOpen] = useState(false)
  const close = () => setOpen(false)
  const left = <IconButton.Close aria-label={t('close')} onClick={close} sx={{ ml: '-8px' }} />
  return (
    <>
      <IconButton.Help
        color="primary.main"
        aria-label={t('help')}
        aria-haspopup="dialog"
        onClick={() => {
          onOpen?.()
          setOpen(true)
        }}
      />
      <FullScreenPageModal open={open} onClose={close} role="dialog" aria-label={title}>
        <BaseLayout header={{ title, left }}>
          <StorageImage
            target="common"
            src={`images/info/${picture}--${runtimeConfig.theme.dark ? 'dark' : 'light'}.png`}
            alt={title}
            style={{ display: 'block', width: '100%' }}
          />
        </BaseLayout>
      </FullScreenPageModal>
    </>
  )
}
