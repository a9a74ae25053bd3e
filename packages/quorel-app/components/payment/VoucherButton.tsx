import { useApolloClient } from '@apollo/client/react'
import { Button } from 'quorel-ui'
import { type ComponentProps, useEffect } from 'react'
import { refetch } from '#/shell/data/sendCharge'
import { onReconnect } from '#/shell/device/onReconnect'
import { openLink } from '#/shell/navigation/openLink'

type Props = Omit<ComponentProps<typeof Button>, 'onClick'> & { voucherUrl?: string | null }

/** How to pay at a convenience store. Whoever comes back to a page with it sees whether the money has arrived. */
export function VoucherButton({ voucherUrl, ...props }: Props) {
  const client = useApolloClient()
  useEffect(() => onReconnect(() => void refetch(client, { include: 'active' })), [client])
  return <Button variant="text" {...props} disabled={!voucherUrl} onClick={() => openLink(voucherUrl)} />
}
