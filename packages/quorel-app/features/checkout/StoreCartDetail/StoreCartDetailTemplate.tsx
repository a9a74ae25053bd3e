import Divider from '@mui/material/Divider'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, CautionText, SkeletonText } from 'quorel-ui'
import { Fragment, memo } from 'react'
import { Money } from '#/components/billing/Money'
import { QuantityStepper } from '#/components/billing/QuantityStepper'
import { ButtonSkeleton } from '#/components/layout/StepButtons'
import { EmptyMessage } from '#/components/lists/EmptyMessage'
import { ItemRow } from '#/components/orders/itemRows'
import { CollectionHeading, OrderSection, OrderSections } from '#/components/orders/OrderSection'
import { StoreInfoView } from '#/components/orders/StoreInfoView'
import { OrderContentsSkeleton, StoreInfoViewSkeleton } from '#/components/orders/skeletons'
import type { ViewProps } from '#/components/page'
import { AmountRow } from '#/components/sections/Facts'
import { PageState } from '#/components/states/PageState'
import { useTranslator } from '#/i18n/useTranslator'
import { routes } from '#/shell/navigation/routes'
import { CheckoutPage } from '../CheckoutPage'
import { storeItemPath } from '../PurchaseOrderDetailSection'
import type { useStoreCartDetail } from './useStoreCartDetail'

type Props = ViewProps<typeof useStoreCartDetail>
type Line = Props['state']['cartItemsByCollection'][number]['items'][number]

const placeholder = (
  <OrderSections>
    <StoreInfoViewSkeleton>
      <div>
        <SkeletonText numberOfLine={2} lastWidth="60%" />
      </div>
    </StoreInfoViewSkeleton>
    <OrderContentsSkeleton />
  </OrderSections>
)

export function StoreCartDetailTemplate(props: Props) {
  const { t } = useTranslator('storeCartDetail')
  const { page } = props.state
  const storeName = page.data?.artist?.displayName
  return (
    <CheckoutPage
      header={{
        back: true,
        defaultBackPage: routes.StoreCartList,
        title: storeName && storeName + t('title'),
      }}
      customNavigation={page.status !== 'missing' && <CartCheckoutBar {...props} />}
    >
      <PageState of={page} placeholder={placeholder}>
        {({ artist }) => (
          <OrderSections>
            <StoreInfoView artist={artist}>
              {artist?.introduction && (
                <Typography variant="caption" color="textSecondary">
                  {artist.introduction}
                </Typography>
              )}
            </StoreInfoView>
            <CartOrderContents {...props} />
            <CautionText type="normal" typographyProps={{ variant: 'caption', color: 'textSecondary' }}>
              {t('buyItemNote')}
            </CautionText>
          </OrderSections>
        )}
      </PageState>
    </CheckoutPage>
  )
}

function CartOrderContents({ state, onChangeCount }: Props) {
  const { t } = useTranslator('storeCartDetail')
  const { cartItemsByCollection: groups, bill, isChanging, isSubmitting } = state
  return (
    <OrderSection title={t('orderDetail')}>
      {groups.map(({ collection, items }) => (
        <Fragment key={collection?.id ?? ''}>
          <CollectionHeading collection={collection} />
          {items.map((line) => (
            <CartItemRow
              key={line.key}
              line={line}
              canDelete={!isChanging && !isSubmitting}
              onChange={(by) => onChangeCount(line, by)}
            />
          ))}
        </Fragment>
      ))}
      {groups.length ? (
        <AmountRow label={<b>{t('paymentAmount')}</b>}>
          <Money amount={bill.total} unit={bill.unit} />
        </AmountRow>
      ) : (
        <EmptyMessage>{t('orderDetailEmptyMessage')}</EmptyMessage>
      )}
    </OrderSection>
  )
}

const SteadyItemRow = memo(ItemRow)

type CartItemRowProps = { line: Line; canDelete: boolean; onChange: (by: number) => void }

function CartItemRow({ line: { item, count, isRefused, message }, canDelete, onChange }: CartItemRowProps) {
  const { t } = useTranslator('storeCartDetail')
  if (!item?.issuedArtist) return null
  const unitName = item.sku?.unitName
  return (
    <>
      <Stack role="group" aria-label={[item.title, unitName].join(' ').trim()} sx={{ gap: 1 }}>
        <SteadyItemRow
          item={item}
          image={item.thumbnail?.front?.uri}
          unitName={unitName}
          href={storeItemPath(item)}
          titleLines={1}
        />
        <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'flex-end', gap: 2 }}>
          <Button variant="text" size="small" disabled={!canDelete} onClick={() => onChange(-count)}>
            {t('delete')}
          </Button>
          <QuantityStepper
            value={count}
            error={isRefused}
            onMinus={() => onChange(-1)}
            onPlus={() => onChange(1)}
          />
        </Stack>
        {message && (
          <Typography variant="caption" color="error" align="right">
            {message}
          </Typography>
        )}
      </Stack>
      <Divider />
    </>
  )
}

function CartCheckoutBar({ state, onValidateCart, onSignUp }: Props) {
  const { t } = useTranslator('storeCartDetail')
  const buttons = state.isAnonymous ? (
    <Stack sx={{ gap: 2 }}>
      <Button size="main" onClick={onSignUp}>
        {t('signUp')}
      </Button>
      <Button variant="text" href={state.loginPath}>
        {t('login')}
      </Button>
    </Stack>
  ) : (
    <Button size="main" loading={state.isSubmitting} onClick={onValidateCart}>
      {t('paymentMethodSetting')}
    </Button>
  )
  return (
    <Stack sx={{ alignItems: 'center', gap: 2, py: 3, borderTop: 1, borderColor: 'divider' }}>
      {state.page.data ? buttons : <ButtonSkeleton />}
    </Stack>
  )
}
