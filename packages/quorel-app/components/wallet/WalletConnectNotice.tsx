import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons } from 'quorel-ui'
import type { SyntheticEvent } from 'react'
import { useLoginGate } from '#/components/login/loginGate'
import { FailureLine } from '#/components/states/FailureLine'
import type { WalletConnection } from './useWalletConnection'
import { WalletConnectDialogs } from './WalletConnectDialogs'

interface Props {
  connection: WalletConnection
  text: string
  buttonText: string
}

/** Over something that needs a wallet, for a user who has none. */
export function WalletConnectNotice({ connection, text, buttonText }: Props) {
  const { handleLoginModal } = useLoginGate()
  return (
    <>
      <Stack direction="row" sx={{ gap: 3, p: 3, alignItems: 'center', borderRadius: 2, bgcolor: 'grey.50' }}>
        <Icons.Error color="error" fontSize="small" />
        <Typography variant="caption" component="p" sx={{ flex: 1 }}>
          {text}
        </Typography>
        <Button
          size="small"
          loading={connection.inAppWalletLoading}
          onClick={handleLoginModal<SyntheticEvent>(connection.open)}
          sx={{ flexShrink: 0 }}
        >
          {buttonText}
        </Button>
      </Stack>
      <FailureLine error={connection.error} />
      <WalletConnectDialogs connection={connection} />
    </>
  )
}
