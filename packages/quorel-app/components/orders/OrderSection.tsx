import Card from '@mui/material/Card'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { SkeletonText } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { CollectionBoxFragment } from '#/api/fragments/collections.generated'
import { SectionBox } from '#/components/layout/boxes'

/** The blocks of a cart's or an order's page, one under the other. */
export const OrderSections = ({ children }: { children: ReactNode }) => (
  <Stack sx={{ gap: 7, pt: 4, pb: 8 }}>{children}</Stack>
)

export const orderCard = { display: 'flex', flexDirection: 'column', gap: 4, p: 4, borderRadius: 2 }

interface OrderSectionProps {
  /** A placeholder unless given. */
  title?: string
  /** Stands at the right of the title. */
  action?: ReactNode
  children: ReactNode
}

export const OrderSection = ({ title, action, children }: OrderSectionProps) => (
  <SectionBox aria-label={title}>
    <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 4, mb: 3 }}>
      <Typography variant="h4" component={title ? 'h2' : 'div'} sx={{ flex: 1 }}>
        {title ?? <SkeletonText width={96} />}
      </Typography>
      {action}
    </Stack>
    <Card elevation={0} sx={orderCard}>
      {children}
    </Card>
  </SectionBox>
)

export const CollectionHeading = ({
  collection,
}: {
  collection: Pick<CollectionBoxFragment, 'title'> | null
}) =>
  collection && (
    <Typography variant="h5" component="h3">
      {collection.title}
    </Typography>
  )
