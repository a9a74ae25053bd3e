import Avatar from '@mui/material/Avatar'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import type { ArtistBottomTabFragment } from '#/api/fragments/artists.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { OrderSection } from './OrderSection'

interface StoreInfoViewProps {
  artist?: Pick<ArtistBottomTabFragment, 'displayName' | 'avatar'> | null
  /** Stands under the name. */
  children?: ReactNode
}

export function StoreInfoView({ artist, children }: StoreInfoViewProps) {
  const { t } = useTranslator('storePurchaseOrderDetail')
  return (
    <OrderSection title={t('storeInfo')}>
      <Stack direction="row" sx={{ alignItems: 'center', gap: 3 }}>
        <Avatar src={artist?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 40, height: 40 }} />
        <Typography variant="subtitle1" component="p">
          {artist?.displayName}
        </Typography>
      </Stack>
      {children}
    </OrderSection>
  )
}
