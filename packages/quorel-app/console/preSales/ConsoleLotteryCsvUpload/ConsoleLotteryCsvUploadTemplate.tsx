import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, FileUploader, Icons } from 'quorel-ui'
import type { ReactNode } from 'react'
import { useConfirm } from '#/components/overlays/confirm'
import type { ViewProps } from '#/components/page'
import { PageState } from '#/components/states/PageState'
import { Stoppable } from '#/components/uploads/Stoppable'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { LotteryCsvPreviewTable } from './LotteryCsvPreviewTable'
import type { useConsoleLotteryCsvUpload } from './useConsoleLotteryCsvUpload'

type Props = ViewProps<typeof useConsoleLotteryCsvUpload>

const namespace = 'consoleLotteryCsvUpload'

export function ConsoleLotteryCsvUploadTemplate(props: Props) {
  const { t } = useTranslator(namespace)
  const { back, preSale, canDownload, file } = props.state
  const winners = file?.winners ?? []
  const steps = (
    <Stack sx={{ gap: 8, py: 5 }}>
      <div>
        <Typography variant="h3" component="h2" sx={{ mb: 3 }}>
          {t('bulkRegistrationTitle')}
        </Typography>
        <Typography variant="body2" color="textSecondary" sx={{ whiteSpace: 'pre-line' }}>
          {t('bulkRegistrationDesc')}
        </Typography>
      </div>
      <Step title={t('downloadCsvLabel')}>
        <Button
          variant="outlined"
          startIcon={<Icons.Download />}
          disabled={!canDownload}
          onClick={props.onDownload}
          sx={{ alignSelf: 'start' }}
        >
          {t('downloadButton')}
        </Button>
      </Step>
      <LotteryCsvUploadSection {...props} />
      {winners.length > 0 && <LotteryCsvPreviewTable winners={winners} items={preSale.data?.items ?? []} />}
    </Stack>
  )
  const bar = winners.length > 0 && (
    <LotteryCsvConfirmBar
      number={winners.length}
      disabled={!preSale.data}
      onConfirm={props.onUpdateLotteryResultFromCsv}
    />
  )
  return (
    <ConsolePage back={back} title={preSale.data?.title ?? ''} bottomBar={bar} margin>
      <PageState of={preSale} placeholder={steps}>
        {steps}
      </PageState>
    </ConsolePage>
  )
}

const Step = ({ title, children }: { title: string; children: ReactNode }) => (
  <Stack component="section" sx={{ gap: 3 }}>
    <Typography variant="h5" component="h3">
      {title}
    </Typography>
    <Divider />
    {children}
  </Stack>
)

function LotteryCsvUploadSection({ state: { file, sending }, onDrop, onRemoveCsvFile }: Props) {
  const { t } = useTranslator(namespace)
  const confirm = useConfirm()
  const askToRemove = () =>
    confirm({
      title: t('trashConfirmTitle'),
      content: t('trashConfirmDesc'),
      okText: t('delete'),
      cancelText: t('close'),
      run: onRemoveCsvFile,
    })
  return (
    <Step title={t('uploadCsvLabel')}>
      {file && <Typography variant="body2">{t('uploadCsvNote')}</Typography>}
      <Stoppable upload={sending}>
        <FileUploader
          t={(key) => t(key)}
          content={{ title: null }}
          resource={file && { id: file.path, resourceName: file.name }}
          disabled={sending.uploading}
          fileUploadInfo={{
            type: 'csv',
            description: t('csvUploaderDescription'),
            onDrop,
            onConfirmClose: askToRemove,
          }}
          sx={{ py: 0 }}
        />
      </Stoppable>
    </Step>
  )
}

interface ConfirmBarProps {
  number: number
  disabled: boolean
  onConfirm: () => Promise<unknown>
}

function LotteryCsvConfirmBar({ number, disabled, onConfirm }: ConfirmBarProps) {
  const { t } = useTranslator(namespace)
  const confirm = useConfirm()
  const content = (
    <Box sx={{ mb: 5, textAlign: 'center' }}>
      <Typography variant="body2">{t('confirmDesc')}</Typography>
      <Typography variant="h3" component="p">
        {t('peopleWin', { number })}
      </Typography>
    </Box>
  )
  const ask = () =>
    confirm({
      title: t('confirmTitle'),
      content,
      okText: t('confirm'),
      cancelText: t('close'),
      run: onConfirm,
    })
  return (
    <Box sx={{ p: 3, textAlign: 'center' }}>
      <Button size="main" disabled={disabled} onClick={ask}>
        {t('confirm')}
      </Button>
    </Box>
  )
}
