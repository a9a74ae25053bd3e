import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Caption, Icons, InformationModal, ItemImageArea } from 'quorel-ui'
import { useState } from 'react'
import type { HeldItem } from '#/components/items/itemRecords'
import { useConfirm } from '#/components/overlays/confirm'
import { useTranslator } from '#/i18n/useTranslator'
import { isPast } from '#/shell/data/clock'
import { printOf, type SerialEntry } from '../holdingFacts'
import type { OwnedItemActions } from '../useOwnedItemActions'
import { formatCountdown, useSecondsUntil } from './countdown'

type Copy = { item?: HeldItem | null; serial: SerialEntry }
type Print = NonNullable<ReturnType<typeof printOf>>

type Props = Copy & Pick<OwnedItemActions, 'onGenerateWallpaperPrintQrcode'> & { loading: boolean }

const centred = { alignItems: 'center', textAlign: 'center' } as const

export function WallpaperPrintQrCard({ loading, onGenerateWallpaperPrintQrcode, ...copy }: Props) {
  const { t } = useTranslator('ownedItemDetail')
  const confirm = useConfirm()
  const [isCompleted, setCompleted] = useState(false)
  const print = printOf(copy.serial)

  async function getCode() {
    const isMade = await confirm({
      title: t('generateQRConfirmTitle'),
      content: t('generateQRConfirmContent'),
      okText: t('ok'),
      cancelText: t('close'),
      run: () => onGenerateWallpaperPrintQrcode(copy.serial.serialId ?? ''),
    })
    setCompleted(isMade)
  }

  return (
    <Stack
      component="article"
      sx={{ ...centred, minWidth: 0, minHeight: 276, p: 5, gap: 3, borderRadius: 2, bgcolor: 'grey.50' }}
    >
      <CopyLines {...copy} />
      <Stack sx={{ ...centred, flex: 1, gap: 2, justifyContent: 'center' }}>
        {print ? (
          <PrintCode key={print.expiredAt} print={print} />
        ) : (
          <Button
            size="main"
            startIcon={<Icons.QRCode color="inherit" />}
            loading={loading}
            onClick={getCode}
          >
            {t('getQRCode')}
          </Button>
        )}
      </Stack>
      <InformationModal
        open={isCompleted}
        onClose={() => setCompleted(false)}
        cancelText={t('leavingPrint')}
        content={
          <Stack sx={{ ...centred, gap: 3, mb: 5 }}>
            <CopyLines {...copy} />
            <QrPicture print={print} />
            <Typography variant="subtitle1" component="p">
              {t('QRCodeConfirmDescription')}
            </Typography>
            <Caption>{t('QRCodeConfirmNote')}</Caption>
          </Stack>
        }
      />
    </Stack>
  )
}

function CopyLines({ item, serial }: Copy) {
  const { t } = useTranslator('ownedItemDetail')
  const printType = item?.metadata?.wallpaper?.printType
  const unitName = serial.serial?.sku?.unitName
  const code = printOf(serial)?.contentsCode
  return (
    <>
      <ItemImageArea size="small" src={item?.thumbnail?.front?.mediumUri} />
      <div>
        <Typography variant="subtitle1" component="p" sx={{ overflowWrap: 'anywhere' }}>
          {item?.title}
        </Typography>
        {unitName && <Caption>{unitName}</Caption>}
        {printType && <Caption>{t(printType)}</Caption>}
        {code && <Caption>{t('serialNumber', { serial: code })}</Caption>}
      </div>
    </>
  )
}

function PrintCode({ print }: { print: Print }) {
  const { t } = useTranslator('ownedItemDetail')
  const { expiredAt } = print
  // A code that runs out while it is shown keeps its picture.
  const [wasExpired] = useState(() => isPast(expiredAt))
  if (wasExpired) return <Caption>{t('dateExpired')}</Caption>
  return (
    <>
      <QrPicture print={print} />
      {!!expiredAt && <Countdown until={expiredAt} />}
    </>
  )
}

function QrPicture({ print }: { print?: Print | null }) {
  const { t } = useTranslator('player')
  const uri = print?.qrcode?.uri
  // Scanners need the white, also in a dark theme.
  return (
    uri && (
      <Box component="img" src={uri} alt={t('printCode')} sx={{ width: 80, height: 80, bgcolor: '#fff' }} />
    )
  )
}

function Countdown({ until }: { until: number }) {
  const { t } = useTranslator('ownedItemDetail')
  return (
    <Typography role="timer" variant="caption" sx={{ fontVariantNumeric: 'tabular-nums' }}>
      {t('expirationDate', formatCountdown(useSecondsUntil(until)))}
    </Typography>
  )
}
