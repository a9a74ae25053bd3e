import { useApolloClient } from '@apollo/client/react'
import { useConfirm } from '#/components/overlays/confirm'
import { createPageHook } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { askerOf } from '#/shell/data/sendCharge'
import { settleCharge, showChargeFailure } from '#/shell/data/showChargeFailure'
import { type ChargeOutcome, useCharge } from '#/shell/data/useCharge'
import { generateQueryPath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { useOwnSerial, useReissue } from '../useOwnSerial'
import {
  GenerateTicketDistributionLinkDocument,
  TicketShareSelectDocument,
} from './TicketShareSelect.generated'

export const useTicketShareSelect = createPageHook(() => {
  const { t } = useTranslator('ticketShareSelect')
  const client = useApolloClient()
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
  const reissue = useReissue(own, { next: routes.TicketShareCopy, unstored: true })

  function openCopyScreen(isFirstGenerate?: 'true') {
    const { throughTicketIndex } = router.query
    router.replace(
      generateQueryPath(routes.TicketShareCopy, own.ids, { throughTicketIndex, isFirstGenerate }),
    )
  }

  /** Another window may have issued it: that link is what the owner wants. */
  async function showIssued({ outcome }: ChargeOutcome<unknown>) {
    if (outcome !== 'refused') return
    const link = (await own.readAgain(askerOf(client)).catch(() => null))?.ticketDistributionLink
    if (link && !link.isExpired && router.isHere()) openCopyScreen()
  }

  return {
    state: { ...own.state, generating: issue.busy },
    actions: {
      async onGenerateTicketDistribution() {
        const result = await issue.charge({ inputs: own.ids }, () => openCopyScreen('true'))
        showChargeFailure(result)
        await showIssued(result)
      },
      onRegenerateTicketDistribution: () =>
        confirm({
          title: t('reissueTitle'),
          okText: t('reissueConfirm'),
          cancelText: t('close'),
          async run() {
            const result = await reissue.charge({ inputs: { token: own.token } }, () => openCopyScreen())
            await showIssued(result)
            return settleCharge(result)
          },
        }),
    },
  }
})
