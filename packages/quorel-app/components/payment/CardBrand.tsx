import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { PaymentDetailFragment } from '#/api/fragments/users.generated'
import { StorageImage } from '#/components/media/StorageImage'

const sizes = {
  small: { width: 30, height: 24 },
  medium: { width: 32, height: 25 },
  large: { width: 40, height: 32 },
}

const logoPath = (brand: string) =>
  `images/creditcard/${encodeURIComponent(brand.replace(/\s/g, ''))}_logo.png`

interface Props {
  card: Pick<PaymentDetailFragment, 'brand' | 'last4'>
  size?: keyof typeof sizes
  /** Stands in place of the masked number, for screens with a wording of their own. */
  children?: ReactNode
}

/** A card as its owner knows it again: the logo of its brand and its last four digits. */
export const CardBrand = ({ card: { brand, last4 }, size = 'small', children }: Props) => (
  <Stack direction="row" spacing={size === 'large' ? 4 : 2} sx={{ alignItems: 'center', minWidth: 0 }}>
    {brand && (
      <StorageImage
        target="common"
        src={logoPath(brand)}
        alt={brand}
        {...sizes[size]}
        style={{ flexShrink: 0, objectFit: 'contain' }}
      />
    )}
    <Typography variant="body2" component="div" sx={{ minWidth: 0, overflowWrap: 'anywhere' }}>
      {children ?? maskedCardNumber(last4)}
    </Typography>
  </Stack>
)

/** Nothing where the service doesn't know all of it. */
export const cardExpiry = ({ expMonth, expYear }: Pick<PaymentDetailFragment, 'expMonth' | 'expYear'>) =>
  expMonth && expYear ? `${expMonth}/${expYear}` : undefined

export const maskedCardNumber = (last4: string | null) => `**** **** **** ${last4 ?? ''}`
