import Avatar from '@mui/material/Avatar'
import ButtonBase from '@mui/material/ButtonBase'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { DialogButton, IconButton, SkeletonText } from 'quorel-ui'
import { moneyUnitOf } from '#/components/billing/bill'
import { Money } from '#/components/billing/Money'
import { styleMixins } from '#/components/layout/styleMixins'
import { InfiniteList } from '#/components/lists/InfiniteList'
import { CenteredDialog } from '#/components/overlays/CenteredDialog'
import type { ViewProps } from '#/components/page'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { CheckoutPage } from '../CheckoutPage'
import type { useStoreCartList } from './useStoreCartList'

type Props = ViewProps<typeof useStoreCartList>

export function StoreCartListTemplate({ state, onDeleteCart, onCloseQuestion, ...rowActions }: Props) {
  const { t } = useTranslator('storeCartList')
  const { carts, paging, question, deleting } = state
  return (
    <CheckoutPage header={{ back: true, title: t('title') }}>
      <Typography variant="h4" component="h2" sx={{ mt: 4, mb: 2 }}>
        {t('cart')}
      </Typography>
      <InfiniteList
        nodes={carts.map((cart) => <CartListRow key={cart.id} cart={cart} {...rowActions} />)}
        {...paging}
        componentProps={{ spacing: 0 }}
        emptyMessage={t('cartEmptyMessage')}
        loadingComponent={[0, 1, 2].map((index) => <CartListRowSkeleton key={index} />)}
      />
      <CenteredDialog
        open={question.open}
        onClose={onCloseQuestion}
        title={t('trashConfirmTitle', { title: question.cart?.artist?.displayName })}
        cancelText={t('close')}
        content=""
        buttons={
          <DialogButton loading={deleting} onClick={onDeleteCart}>
            {t('remove')}
          </DialogButton>
        }
      />
    </CheckoutPage>
  )
}

const row = { alignItems: 'center', gap: 3, height: 72, borderBottom: 1, borderColor: 'divider' }

function CartListRow({
  cart,
  onSelectCart,
  onAskDeletion,
}: Pick<Props, 'onSelectCart' | 'onAskDeletion'> & { cart: Props['state']['carts'][number] }) {
  const { t } = useTranslator('storeCartList')
  return (
    <Stack direction="row" sx={row}>
      <ButtonBase
        href={generatePath(routes.StoreCartDetail, { cartId: cart.id })}
        onClick={() => onSelectCart(cart)}
        sx={{ flex: 1, minWidth: 0, height: 1, gap: 3 }}
      >
        <Avatar src={cart.artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 40, height: 40 }} />
        <Stack sx={{ flex: 1, minWidth: 0 }}>
          <Typography variant="subtitle1" component="p" sx={styleMixins.lineCamp(1)}>
            {cart.artist?.displayName}
          </Typography>
          <Typography variant="caption" color="textSecondary">
            {t('itemNumber', { number: cart.totalCount ?? 0 })}
          </Typography>
        </Stack>
        <Money amount={cart.totalPrice ?? 0} unit={moneyUnitOf(cart.paymentType)} />
      </ButtonBase>
      <IconButton.Trash size="small" aria-label={t('remove')} onClick={() => onAskDeletion(cart)} />
    </Stack>
  )
}

const CartListRowSkeleton = () => (
  <Stack direction="row" sx={row}>
    <Skeleton variant="circular" width={40} height={40} sx={{ bgcolor: 'grey.100' }} />
    <Stack sx={{ flex: 1 }}>
      <SkeletonText numberOfLine={2} width="50%" lastWidth="25%" />
    </Stack>
  </Stack>
)
