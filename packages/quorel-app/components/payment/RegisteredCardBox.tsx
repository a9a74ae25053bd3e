import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import type { PaymentDetailFragment } from '#/api/fragments/users.generated'
import { DeletePaymentSourceDocument } from '#/api/operations/payments.generated'
import { PersonalInfoDocument } from '#/api/operations/profile.generated'
import { useConfirm } from '#/components/overlays/confirm'
import { useMessage } from '#/i18n/messages'
import { useTranslator } from '#/i18n/useTranslator'
import { showChargeFailure } from '#/shell/data/showChargeFailure'
import { useCharge } from '#/shell/data/useCharge'
import { CardBrand, cardExpiry, maskedCardNumber } from './CardBrand'

/** The registered card, which it deletes after a question. The cache then has no card, on every screen. */
export function RegisteredCardBox({ card }: { card: PaymentDetailFragment }) {
  const { t } = useTranslator('paymentDetail')
  const { showMessage } = useMessage()
  const confirm = useConfirm()
  const expiry = cardExpiry(card)
  const { charge } = useCharge(DeletePaymentSourceDocument, {
    keyed: false,
    removes: true,
    recover: async (_, ask) => !(await ask(PersonalInfoDocument)).paymentSource?.last4,
  })

  const deleteCard = async () =>
    showChargeFailure(await charge({}, () => void showMessage(t('deleteSuccess'))))

  const askToDelete = () =>
    confirm({
      title: t('deleteTitle'),
      content: (
        <Typography variant="body2" align="center">
          {t('deleteConfirm')}
        </Typography>
      ),
      okText: t('ok'),
      cancelText: t('cancel'),
      // The question closes after a failure too.
      run: deleteCard,
    })

  return (
    <Stack
      direction="row"
      sx={{
        alignItems: 'center',
        justifyContent: 'space-between',
        p: 4,
        pr: 2,
        border: 1,
        borderColor: 'grey.200',
        borderRadius: 2,
      }}
    >
      <CardBrand card={card} size="large">
        {maskedCardNumber(card.last4)}
        <Detail>{card.name}</Detail>
        {expiry && <Detail>{`${t('dateOfExpiry')}: ${expiry}`}</Detail>}
      </CardBrand>
      <Button variant="text" size="small" onClick={askToDelete} sx={{ flexShrink: 0 }}>
        {t('delete')}
      </Button>
    </Stack>
  )
}

const Detail = ({ children }: { children?: string | null }) => (
  <Typography variant="caption" component="div" color="textSecondary">
    {children}
  </Typography>
)
