import { PrepaidPointBalanceChip } from '#/components/points/PrepaidPointBalanceChip'
import { runtimeConfig } from '#/shell/config/runtimeConfig'
import { useCurrentUser } from '#/shell/session/session'

interface StoreBalanceChipProps {
  point?: number | null
  /** Opens the screen's own charge sheet. */
  onClick?: () => void
}

/** The balance in the header of a store's page, for whoever has an account. A guest's may never be asked for. */
export function StoreBalanceChip({ point, onClick }: StoreBalanceChipProps) {
  const { user } = useCurrentUser()
  if (!user || !runtimeConfig.modules.prepaidPoint) return null
  return <PrepaidPointBalanceChip point={point ?? (user.isSigned ? null : '')} onClick={onClick} />
}
