import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button } from 'quorel-ui'
import type { MouseEvent, ReactNode } from 'react'
import type { PaymentDetailFragment } from '#/api/fragments/users.generated'
import type { Namespace } from '#/i18n/translations'
import { useTranslator } from '#/i18n/useTranslator'
import { CardBrand } from './CardBrand'

// The screens' namespaces call the same texts by two names.
const keys = {
  label: ['creditCardInfo', 'creditCard'],
  digits: ['last4Digit', 'last4Digits'],
  missing: ['cardInfoNotRegister', 'creditCardNotRegistered'],
}

export interface CardOnFileProps {
  namespace: Namespace
  card?: PaymentDetailFragment | null
  /** Offered while there is no card. */
  onRegister?: (event: MouseEvent) => void
  /** A card stands without the label above it. */
  bare?: boolean
  /** Stands under a card. */
  note?: ReactNode
}

/** The card that will be charged, or the way to register one. */
export function CardOnFile({ namespace, card, onRegister, bare, note }: CardOnFileProps) {
  const { t } = useTranslator(namespace)
  const caption = card ? note : t(keys.missing, '')
  return (
    <Stack sx={{ gap: 1, minWidth: 0 }}>
      {!(card && bare) && (
        <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 3 }}>
          <Typography variant={bare ? 'body2' : 'caption'} color={bare ? 'textPrimary' : 'textSecondary'}>
            {t(keys.label)}
          </Typography>
          {!card && onRegister && (
            <Button
              variant="text"
              color="primary"
              onClick={onRegister}
              sx={{ width: 'auto', my: -2, mr: -2 }}
            >
              {t(['register'])}
            </Button>
          )}
        </Stack>
      )}
      {card && (
        <CardBrand card={card} size={bare ? 'small' : 'large'}>
          {t(keys.digits, { number: card.last4 ?? '' })}
        </CardBrand>
      )}
      {caption && (
        <Typography variant="caption" color="textSecondary">
          {caption}
        </Typography>
      )}
    </Stack>
  )
}
