import Stack from '@mui/material/Stack'
import { Button } from 'quorel-ui'
import { useTranslator } from '#/i18n/useTranslator'
import { openLink } from '#/shell/navigation/openLink'
import type { NftState } from '../nftState'

interface Props {
  status: NftState
  tokenDetailUri?: string | null
  isConnect: boolean
  loading: boolean
  onIssueNft: () => void
}

export const NftIssueBar = (props: Props) => (
  <Stack sx={{ py: 3, alignItems: 'center', bgcolor: 'grey.50' }}>
    <NftIssueButton {...props} />
  </Stack>
)

function NftIssueButton({ status, tokenDetailUri, isConnect, loading, onIssueNft }: Props) {
  const { t } = useTranslator('nftItemDetail')
  const issue = { children: t('issueNft'), loading, disabled: !isConnect, onClick: onIssueNft }
  const buttons = {
    // The service decides, and says why not.
    unregistered: issue,
    ready: issue,
    processing: { children: t('issuing'), variant: 'outlined', disabled: true },
    failed: { children: t('issueFailed'), variant: 'outlined', disabled: true },
    completed: {
      children: t('viewDetail'),
      variant: 'outlined',
      disabled: !tokenDetailUri,
      onClick: () => openLink(tokenDetailUri),
    },
  } as const
  return <Button size="main" {...buttons[status]} />
}
