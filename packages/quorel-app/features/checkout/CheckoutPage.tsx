import Skeleton from '@mui/material/Skeleton'
import { IconButton } from 'quorel-ui'
import { BaseLayout, type BaseLayoutProps } from '#/components/layout/BaseLayout'
import { PageMeta } from '#/components/layout/PageMeta'
import { useTranslator } from '#/i18n/useTranslator'
import { useRouteTitle } from '#/shell/navigation/useRouteNavigation'

/** The frame of every page from the cart to the order. */
export const CheckoutPage = ({ children, ...layout }: BaseLayoutProps) => (
  <BaseLayout margin {...layout}>
    <PageMeta title={useRouteTitle()} />
    {children}
  </BaseLayout>
)

/** A header's way back that leads to one place, wherever the user came from. */
export function BackTo(target: { href: string } | { onClick: () => void }) {
  const { t } = useTranslator('frame')
  return <IconButton.Back {...target} aria-label={t('back')} sx={{ ml: '-8px' }} />
}

export const ButtonSkeleton = () => (
  <Skeleton
    variant="rounded"
    width={244}
    height={44}
    sx={{ mx: 'auto', borderRadius: '22px', bgcolor: 'grey.100' }}
  />
)
