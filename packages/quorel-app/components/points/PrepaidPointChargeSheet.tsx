import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useDeferredValue } from 'react'
import { BottomSheetModal } from '#/components/overlays/BottomSheetModal'
import { ModalHeader } from '#/components/overlays/ModalHeader'
import { useTranslator } from '#/i18n/useTranslator'
import { useAnalytics } from '#/shell/services/analytics'
import { PackDialogs } from './PackDialogs'
import { PointPackList } from './PointPackList'
import { packIds } from './pointPack'
import { type PackFlow, usePackFlow } from './usePackFlow'
import { usePointPacks } from './usePointPacks'

const breakpoints = [0, 0.6, 1]

interface Props {
  open: boolean
  onClose: () => void
  /** The screen's name in the event of a tapped pack. */
  pageName: string
  /** Its name in the events of a purchase, where that is another. */
  purchasePageName?: string
}

/**
 * Buys points over any screen. It asks for packs, balance and card itself when it opens.
 * Leave it drawn while it is closed: it may be waiting for the points of a store purchase.
 */
export function PrepaidPointChargeSheet({ open, onClose, pageName, purchasePageName = pageName }: Props) {
  const { t } = useTranslator('liveDetail')
  const { analytics } = useAnalytics()
  // The sheet starts to rise at once and fills on its way up.
  const isFilled = useDeferredValue(open) || !open
  const flow = usePackFlow({
    pageName: purchasePageName,
    afterFailure: 'stay',
    onChosen: (pack) => analytics?.track('click_point', { ...packIds(pack), pageName }),
  })

  return (
    <>
      <BottomSheetModal
        open={open}
        onClose={() => {
          flow.close()
          onClose()
        }}
        handle
        breakpoints={breakpoints}
        initialBreakpoint={0.6}
        canDismiss={!flow.chargeLoading}
      >
        <ModalHeader title={t('pointCharge')} onClose={onClose} />
        {isFilled && <Packs onChoose={flow.choose} />}
      </BottomSheetModal>
      <PackDialogs
        flow={flow}
        namespace="liveDetail"
        cancelText={t('close')}
        completion={({ points }) => ({
          title: t('purchaseCompleted'),
          content: t('purchaseCompletedDesc', { price: points }),
        })}
      />
    </>
  )
}

function Packs({ onChoose }: { onChoose: PackFlow['choose'] }) {
  const { t } = useTranslator('liveDetail')
  return (
    <Box sx={{ px: 5 }}>
      <PointPackList {...usePointPacks()} onChoose={onChoose} />
      <Typography variant="caption" component="p" color="textSecondary" align="center" sx={{ pt: 2, pb: 6 }}>
        {t('cancelPurchaseNote')}
      </Typography>
    </Box>
  )
}
