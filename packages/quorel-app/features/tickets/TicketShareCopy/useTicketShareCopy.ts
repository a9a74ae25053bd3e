import { useState } from 'react'
import { useConfirm } from '#/components/overlays/confirm'
import { createPageHook } from '#/components/page'
import { toAbsoluteAppUrl } from '#/components/sharing/appAddresses'
import { copyText } from '#/components/sharing/clipboard'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useOwnSerial, useReissue } from '../useOwnSerial'
import { CancelTicketDistributionDocument, TicketShareCopyDocument } from './TicketShareCopy.generated'

export const useTicketShareCopy = createPageHook(() => {
  const { t } = useTranslator('ticketShareCopy')
  const { router } = useRouteNavigation()
  const { showMessage } = useMessage()
  const confirm = useConfirm()
  const own = useOwnSerial(TicketShareCopyDocument)
  const [regenerated, setRegenerated] = useState(false)
  const { token } = own

  const reissue = useReissue(own)
  const cancel = useCharge(CancelTicketDistributionDocument, {
    keyed: false,
    recover: async (_, ask) => (await own.readAgain(ask))?.ticketDistributionLink === null,
  })

  const textToSend = t('note', {
    link: token && toAbsoluteAppUrl(routes.TicketShareConfirm, { token }),
    expired: own.state.serial.data?.ticketDistributionLink?.formattedExpiredAt ?? '',
  })

  const askTo = (title: string, { charge }: typeof reissue | typeof cancel, onDone: () => void) =>
    confirm({
      title,
      okText: t('ok'),
      cancelText: t('close'),
      run: async () => settleCharge(await charge({ inputs: { token } }, onDone)),
    })

  return {
    state: {
      ...own.state,
      textToSend,
      regenerated,
      isFirstGenerate: router.query.isFirstGenerate === 'true',
    },
    actions: {
      onCopy: () => copyText(textToSend, t('copyURLSuccess')),
      onRegenerateTicketDistribution: () =>
        askTo(t('reissueTitle'), reissue, () => {
          showMessage(t('regenerateURLSuccess'))
          setRegenerated(true)
        }),
      onCancelTicketDistribution: () =>
        askTo(t('cancelConfirmTitle'), cancel, () => showMessage(t('canceledDistributionSuccess'))),
      onRedo: () => router.replace(generatePath(routes.TicketShareSelect, own.ids)),
    },
  }
})
