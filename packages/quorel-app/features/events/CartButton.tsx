import Badge from '@mui/material/Badge'
import { IconButton } from 'quorel-ui'
import { useLoginGate } from '#/components/login/loginGate'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'

/** Leads to the carts, which a guest's account has too. */
export function CartButton({ count, onClick }: { count: number; onClick?: () => void }) {
  const { t } = useTranslator()
  const { handleLoginModal } = useLoginGate()
  return (
    <Badge
      badgeContent={count}
      color="primary"
      overlap="circular"
      slotProps={{ badge: { sx: { minWidth: 16, height: 16, px: 1, fontSize: 10, color: 'common.white' } } }}
    >
      <IconButton.Store
        aria-label={t('cart')}
        color="grey.600"
        href={routes.StoreCartList}
        onClick={handleLoginModal(onClick, true)}
      />
    </Badge>
  )
}
