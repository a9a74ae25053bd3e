import { CombinedGraphQLErrors } from '@apollo/client/errors'
import Stack from '@mui/material/Stack'
import { Button, IconButton, Icons } from 'quorel-ui'
import { useState } from 'react'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { isNativeApp } from '#/shell/device/platform'
import { isBackground } from './holdingFacts'
import { OkNotice, WallpaperSetNoticeModal } from './notices'
import { OwnedItemFrame, roundButton, SoundOrTurnButton } from './OwnedItemFrame'
import type { OwnedBodyProps } from './ownedBodyProps'
import { WallpaperPrintSheet } from './print/WallpaperPrintSheet'

export function WallpaperItemDetailBody(body: OwnedBodyProps) {
  const item = body.portfolio?.item
  const isPrintable = item?.metadata?.wallpaper?.isPrintEnabled
  return (
    <OwnedItemFrame
      {...body}
      buttons={
        <>
          <SoundOrTurnButton {...body} sound={item?.wallpaperResources?.audioResource} />
          <BackgroundButton {...body} />
        </>
      }
    >
      {(isPrintable || item?.isDownloadable) && (
        <Stack direction="row" sx={{ gap: 3, flexWrap: 'wrap', justifyContent: 'center' }}>
          {isPrintable && <PrintButton {...body} />}
          {item?.isDownloadable && <DownloadButton {...body} />}
        </Stack>
      )}
    </OwnedItemFrame>
  )
}

const greyed = { bgcolor: 'grey.400', color: 'grey.100' }

function BackgroundButton({ portfolio, user, customProfileUpdating, onSetWallpaper }: OwnedBodyProps) {
  const { t } = useTranslator('ownedItemDetail')
  const { showError } = useMessage()
  const [notice, setNotice] = useState<'changed' | 'refused'>()
  const [unset, setUnset] = useState(false)
  const close = () => setNotice(undefined)
  const isSet = isBackground(portfolio, user)

  async function toggle() {
    if (customProfileUpdating) return
    try {
      setUnset(await onSetWallpaper())
      setNotice('changed')
    } catch (error) {
      // The notice has words of its own: the service need not say why.
      if (CombinedGraphQLErrors.is(error)) setNotice('refused')
      else showError(error)
    }
  }

  return (
    <>
      <IconButton.Background
        {...roundButton}
        {...(isSet && greyed)}
        aria-label={t(isSet ? 'unsetWallpaper' : 'setWallpaper')}
        onClick={toggle}
      />
      <WallpaperSetNoticeModal open={notice === 'changed'} onClose={close} unset={unset} />
      <OkNotice
        open={notice === 'refused'}
        onClose={close}
        title={t('noSettingConfirmTitle')}
        content={t('noSettingConfirmContent')}
      />
    </>
  )
}

function PrintButton(body: OwnedBodyProps) {
  const { t } = useTranslator('ownedItemDetail')
  const [open, setOpen] = useState(false)
  return (
    <>
      <Button variant="outlined" startIcon={<Icons.Printer />} onClick={() => setOpen(true)}>
        {t('storePrint')}
      </Button>
      <WallpaperPrintSheet {...body} open={open} onClose={() => setOpen(false)} />
    </>
  )
}

function DownloadButton({ portfolio, onImageDownload }: OwnedBodyProps) {
  const { t } = useTranslator('ownedItemDetail')
  const [step, setStep] = useState<'saving' | 'saved'>()

  async function download() {
    setStep('saving')
    const isSaved = await onImageDownload(portfolio?.item?.wallpaperResources?.wallpaperResource?.uri)
    // A browser tells of a download itself.
    setStep(isSaved && isNativeApp() ? 'saved' : undefined)
  }

  return (
    <>
      <Button
        variant="outlined"
        startIcon={<Icons.Download />}
        loading={step === 'saving'}
        onClick={download}
      >
        {t('downloadWallpaper')}
      </Button>
      <OkNotice open={step === 'saved'} onClose={() => setStep(undefined)} title={t('wallpaperDownloaded')} />
    </>
  )
}
