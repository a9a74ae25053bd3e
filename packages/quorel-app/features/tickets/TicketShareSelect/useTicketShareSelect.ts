import { useConfirm } from '#/components/overlays/confirm'
import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { settleCharge, showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useOwnSerial, useReissue } from '../useOwnSerial'
import {
  GenerateTicketDistributionLinkDocument,
  TicketShareSelectDocument,
} from './TicketShareSelect.generated'

export const useTicketShareSelect = createPageHook(() => {
  const { t } = useTranslator('ticketShareSelect')
  const { router } = useRouteNavigation()
  const confirm = useConfirm()
  const own = useOwnSerial(TicketShareSelectDocument)

  const issue = useCharge(GenerateTicketDistributionLinkDocument, {
    keyed: false,
    next: routes.TicketShareCopy,
    terse: true,
    recover: async (_, ask) => (await own.readAgain(ask))?.ticketDistributionLink,
  })
  // The next screen asks for the new link; stored, it would redraw this one as it leaves.
  const reissue = useReissue(own, { unstored: true })

  function openCopyScreen(isFirstGenerate?: 'true') {
    const { throughTicketIndex } = router.query
    router.replace(
      generateQueryPath(routes.TicketShareCopy, own.ids, { throughTicketIndex, isFirstGenerate }),
    )
  }

  return {
    state: { ...own.state, generating: issue.busy },
    actions: {
      async onGenerateTicketDistribution() {
        showChargeFailure(await issue.charge({ inputs: own.ids }, () => openCopyScreen('true')))
      },
      onRegenerateTicketDistribution: () =>
        confirm({
          title: t('reissueTitle'),
          okText: t('reissueConfirm'),
          cancelText: t('close'),
          run: async () =>
            settleCharge(await reissue.charge({ inputs: { token: own.token } }, () => openCopyScreen())),
        }),
    },
  }
})
