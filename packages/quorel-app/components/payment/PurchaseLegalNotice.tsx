import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { HelpLink } from '#/components/links/HelpLink'
import { useTranslator } from '#/i18n/useTranslator'
import { helpPageUrl } from '#/shell/navigation/helpPageUrl'

const laws = ['wageSettlementMethod', 'specifiedCommercialTransactionLaw'] as const

/** What the law wants said under packs of points or tickets. */
export function PurchaseLegalNotice({ namespace }: { namespace: 'prepaidPointCharge' | 'ticketCharge' }) {
  const { t } = useTranslator(namespace)
  return (
    <Stack spacing={3} sx={{ py: 6, textAlign: 'center' }}>
      <Typography variant="caption" color="textSecondary">
        {t('cancelPurchaseNote')}
      </Typography>
      <Stack direction="row" sx={{ justifyContent: 'center', flexWrap: 'wrap', columnGap: 5, rowGap: 2 }}>
        {laws.map((law) => (
          <HelpLink key={law} href={helpPageUrl(law)}>
            {t(law)}
          </HelpLink>
        ))}
      </Stack>
    </Stack>
  )
}
