import { useApolloClient, useQuery } from '@apollo/client/react'
import { useState } from 'react'
import { useDownloadCsv } from '#/components/files/downloads'
import { createPageHook } from '#/components/page'
import { useUpload } from '#/components/uploads/useUpload'
import { toInstant } from '#/console/shared/moments'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { settleCharge } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { useLoaded } from '#/shell/data/useLoaded'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import {
  ConsoleLotteryCsvDocument,
  ConsoleLotteryNoticeStatusDocument,
  UpdatePreSaleLotteryResultFromCsvDocument,
} from './ConsoleLotteryCsvUpload.generated'
import { parseCsvFromUrl, toWinners, type Winner } from './winners'

export const useConsoleLotteryCsvUpload = createPageHook(() => {
  const { t } = useTranslator('consoleLotteryCsvUpload')
  const { showMessage, showError } = useMessage()
  const { router } = useRouteNavigation()
  const { preSaleId = '' } = router.query
  const back = generatePath(routes.ConsoleLotteryManagements, { preSaleId })

  // The export of an earlier visit would lack whoever has applied since.
  const query = useQuery(ConsoleLotteryCsvDocument, {
    variables: { preSaleId, preSaleIdString: preSaleId },
    fetchPolicy: 'network-only',
  })
  const preSale = useLoaded(query, (data) => data.artistPreSale)
  const lottery = preSale.data?.lottery
  const csvUrl = query.data?.exportPreSaleApplicants?.csvUrl
  const { downloadCsv } = useDownloadCsv()

  const sending = useUpload('csv', 'common', { quietCancel: true })
  const [file, setFile] = useState<{ path: string; name: string; winners: Winner[] }>()

  async function onDrop() {
    const upload = await sending.choose()
    if (!upload) return
    await parseCsvFromUrl(upload.fileUrl).then(
      (rows) => setFile({ path: upload.tmpPath, name: upload.file.name, winners: toWinners(rows) }),
      () => showError(t('interruptedUpload')),
    )
  }

  const { cache } = useApolloClient()
  const { charge } = useCharge(UpdatePreSaleLotteryResultFromCsvDocument, {
    keyed: false,
    next: back,
    // Only a first file shows in the status. A later one is sent again, and names the same winners.
    recover: async (_, ask) =>
      lottery?.resultNoticeStatus === 'none' &&
      (await ask(ConsoleLotteryNoticeStatusDocument, { preSaleId })).artistPreSale?.lottery
        ?.resultNoticeStatus === 'ready',
    // The file may have changed any of them, also on the further pages of the list.
    afterwards: () => void cache.evict({ fieldName: 'artistPreSaleLotteryApplicants' }),
  })

  async function onUpdateLotteryResultFromCsv() {
    const inputs = { csvPath: file?.path, preSaleId, resultNoticedAt: toInstant(lottery?.resultNoticedAt) }
    return settleCharge(
      await charge({ inputs }, () => {
        showMessage(t('successUpdateLotteryResult'))
        return router.goBack(back)
      }),
    )
  }

  return {
    state: { back, preSale, canDownload: !!csvUrl, file, sending },
    actions: {
      onDownload: () =>
        csvUrl && downloadCsv(csvUrl).then(() => showMessage(t('downloadCsvComplete')), showError),
      onDrop,
      onRemoveCsvFile() {
        setFile(undefined)
        showMessage(t('removeSuccess'))
      },
      onUpdateLotteryResultFromCsv,
    },
  }
})
