import Box from '@mui/material/Box'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons, SkeletonText } from 'quorel-ui'
import type { ArtistPreSaleLotteryApplicantDetailFragment as Applicant } from '#/api/fragments/pre-sales.generated'
import { OrderSection, OrderSections } from '#/components/orders/OrderSection'
import type { ViewProps } from '#/components/page'
import { isKnown, waysToPay } from '#/components/payment/waysToPay'
import { LotteryApplicationChoiceRow } from '#/components/preSales/LotteryApplicationChoiceRow'
import { LotteryApplicationChoiceTotal } from '#/components/preSales/LotteryApplicationChoiceTotal'
import { Fact, Facts } from '#/components/sections/Facts'
import { PageState } from '#/components/states/PageState'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import type { useConsoleLotteryManagementDetail } from './useConsoleLotteryManagementDetail'

const namespace = 'consoleLotteryManagementDetail'

export function ConsoleLotteryManagementDetailTemplate({
  state: { preSaleId, applicant },
}: ViewProps<typeof useConsoleLotteryManagementDetail>) {
  return (
    <ConsolePage
      back={generatePath(routes.ConsoleLotteryManagements, { preSaleId })}
      title={applicant.data?.preSale?.title ?? ''}
      margin
    >
      <PageState of={applicant} placeholder={placeholder}>
        {(applicant) => <Sections applicant={applicant} />}
      </PageState>
    </ConsolePage>
  )
}

function Sections({ applicant }: { applicant: Applicant }) {
  const { t } = useTranslator(namespace)
  const { status, winChoiceNumber, paymentMethod, user } = applicant
  const choices = applicant.choiceItemDetails ?? []
  const shared = { choiceLength: choices.length, winChoiceNumber }
  return (
    <OrderSections>
      <OrderSection title={t('appInfoHead')}>
        <Stack sx={{ gap: 8 }}>
          {choices.map((choice, index) => (
            <LotteryApplicationChoiceRow
              key={index}
              {...shared}
              index={index}
              choiceItemDetail={choice}
              applicantStatus={status}
              hidePrice
            />
          ))}
        </Stack>
      </OrderSection>
      <OrderSection title={t('paymentInfoHead')}>
        <Typography variant="body2">
          {t(waysToPay[isKnown(paymentMethod) ? paymentMethod : 'credit_card'].name)}
        </Typography>
      </OrderSection>
      <OrderSection title={t('totalPriceHead')}>
        <Stack sx={{ gap: 8 }}>
          {choices.map((choice, index) => (
            <LotteryApplicationChoiceTotal key={index} {...shared} index={index} choiceItemDetail={choice} />
          ))}
        </Stack>
      </OrderSection>
      <LotteryCustomerInfoSection user={user} />
    </OrderSections>
  )
}

function LotteryCustomerInfoSection({ user }: Pick<Applicant, 'user'>) {
  const { t } = useTranslator(namespace)
  const phoneLabel = (
    <Box component="span" sx={{ display: 'flex', alignItems: 'center', gap: 1 }}>
      {t('phoneNumber')}
      {user?.isPhoneNumberVerified && (
        <>
          <Icons.Success sx={{ ml: 1, fontSize: 14, color: 'success.main' }} />
          {t('verified')}
        </>
      )}
    </Box>
  )
  return (
    <OrderSection title={t('userInfoHead')}>
      <Facts>
        <Fact label={t('familyName')}>{user?.fullName}</Fact>
        <Fact label={t('shippingAddress')}>{user?.address?.fullAddress}</Fact>
        <Fact label={phoneLabel}>{user?.formattedPhoneNumber}</Fact>
        <Fact label={t('email')}>{user?.email}</Fact>
      </Facts>
    </OrderSection>
  )
}

const placeholder = (
  <OrderSections>
    {[5, 1, 4, 8].map((lines) => (
      <OrderSection key={lines}>
        <SkeletonText numberOfLine={lines} />
      </OrderSection>
    ))}
  </OrderSections>
)
