import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import type { ReactNode } from 'react'
import { PersonalInformationRequirement } from '#/api/enumerations/items'
import type { HeldItem, Holding } from '#/components/items/itemRecords'
import type { TicketEntry } from '#/components/tickets/ticketRules'
import { useTranslator } from '#/i18n/useTranslator'
import { findProductByPlanId } from '#/shell/data/memberships'

export interface TicketFactsProps {
  item?: HeldItem | null
  /** In the order of their numbers. */
  serials: readonly TicketEntry[]
  user?: Holding['user']
}

export const TicketSection = ({ heading, children }: { heading: string; children: ReactNode }) => (
  <Stack spacing={1}>
    <Typography variant="subtitle2" component="h4" color="textSecondary">
      {heading}
    </Typography>
    {children}
  </Stack>
)

/** What the staff check: which ticket it is, and whose. */
export function TicketFacts({ item, serials, user }: TicketFactsProps) {
  const { t } = useTranslator('ownedItemDetail')
  const description = item?.metadata?.ticket?.description
  const registeredName = serials.map(({ serial }) => serial?.metadata?.ticket?.fullName).find(Boolean)
  const ownerName = registeredName ?? user?.fullName
  const isNamed = item?.personalInformationRequirements?.includes(PersonalInformationRequirement.FullName)
  const patron = user?.organizationPatrons?.find((one) => one?.artistId === item?.issuedArtist?.id)
  const product = findProductByPlanId(patron?.artist, patron?.subscription?.planId)
  const interval = product?.plan.interval
  const month = patron?.continueMonth ?? 0
  return (
    <>
      <Stack spacing={1}>
        <Typography variant="h3">{item?.title}</Typography>
        {item?.sku?.unitName && (
          <Typography variant="h5" component="p">
            {item.sku.unitName}
          </Typography>
        )}
        {description && <Typography variant="body2">{description}</Typography>}
      </Stack>
      {isNamed && ownerName && (
        <TicketSection heading={t('ticketOwner')}>
          <Typography variant="h3" component="p">
            {ownerName}
          </Typography>
        </TicketSection>
      )}
      {interval && (
        <TicketSection heading={t('membership')}>
          <Typography variant="h5" component="p">
            {t(`membership_${interval}`, interval)} {t('monthContinuation', { month, count: month })}
          </Typography>
          <Typography variant="body2">{product.title}</Typography>
        </TicketSection>
      )}
    </>
  )
}
