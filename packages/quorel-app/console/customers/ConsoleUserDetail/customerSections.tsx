import Box from '@mui/material/Box'
import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Button, Icons, TextLink } from 'quorel-ui'
import type { ReactNode } from 'react'
import type { MemberBoxFragment } from '#/api/fragments/memberships.generated'
import type { ConsoleUserDetailUserFragment } from '#/api/fragments/users.generated'
import { Repeated } from '#/components/lists/Repeated'
import { InfoRow, InfoRowSkeleton } from '#/console/shared/InfoRow'
import { paymentTextKey } from '#/console/shared/memberships/membershipProducts'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { mailLink } from './mailLink'

interface SectionProps {
  heading: ReactNode
  link?: { href: string; label: string }
  children: ReactNode
}

// The Japanese labels are short, and an address needs the room.
const narrowLabels = { '&:lang(ja) dl': { gridTemplateColumns: 'minmax(65px, max-content) 1fr' } }

const Section = ({ heading, link, children }: SectionProps) => (
  <Box component="section" sx={narrowLabels}>
    <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', minHeight: 32 }}>
      <Typography variant="h5" component="h3" color="textSecondary">
        {heading}
      </Typography>
      {link && (
        <Button variant="text" size="small" href={link.href} sx={{ mr: -2 }}>
          {link.label}
        </Button>
      )}
    </Stack>
    {children}
  </Box>
)

export const SectionSkeleton = ({ rows, children }: { rows: number; children?: ReactNode }) => (
  <Section heading={<Skeleton width={64} />}>
    <Repeated times={rows} spacing={0}>
      <InfoRowSkeleton />
    </Repeated>
    {children}
  </Section>
)

export const AddressSkeleton = () => (
  <InfoRow label={<Skeleton width={64} />}>
    <Skeleton width="70%" />
    <Skeleton width="70%" />
  </InfoRow>
)

const genderTexts = { female: 'female', male: 'male', none: 'gender_none' } as const

export function ConsoleUserInfoSection({ user }: { user: ConsoleUserDetailUserFragment }) {
  const { t } = useTranslator('consoleUserDetail')
  const { email, gender } = user
  return (
    <Section heading={t('userInformation')}>
      <InfoRow label={t('email')}>
        {email && (
          <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', gap: 2 }}>
            {email}
            <TextLink href={mailLink(email)} aria-label={t('email')} sx={{ display: 'flex', p: 2, m: -2 }}>
              <Icons.Mail fontSize="small" sx={{ color: 'primary.main' }} />
            </TextLink>
          </Stack>
        )}
      </InfoRow>
      <InfoRow label={t('gender')}>{gender && genderTexts[gender] && t(genderTexts[gender])}</InfoRow>
      <InfoRow label={t('birthday')}>{user.formattedBirthday}</InfoRow>
      <InfoRow label={t('phoneNumber')}>{user.formattedPhoneNumber}</InfoRow>
      <InfoRow label={t('address')}>{user.address?.fullAddress}</InfoRow>
    </Section>
  )
}

interface MembershipProps {
  membership: MemberBoxFragment
  interval: Parameters<typeof paymentTextKey>[1]
}

export function ConsoleUserMembershipSection({ membership, interval }: MembershipProps) {
  const { t } = useTranslator('consoleUserDetail')
  return (
    <Section heading={t('membershipInformation')}>
      <InfoRow label={t('planName')}>{membership.subscription?.title}</InfoRow>
      <InfoRow label={t('joinDate')}>{membership.formattedCreatedAt}</InfoRow>
      <InfoRow label={t('continueMonth')}>
        {t('continueMonthValue', { month: membership.continueMonth ?? 0 })}
      </InfoRow>
      <InfoRow label={t('paymentMethod')}>{t(paymentTextKey(membership.paymentMethod, interval))}</InfoRow>
    </Section>
  )
}

export function ConsoleUserOrderSection({ userId, orderCount }: { userId: string; orderCount: number }) {
  const { t } = useTranslator('consoleUserDetail')
  const href = generatePath(routes.ConsoleUserOrders, { userId })
  return (
    <Section heading={t('orderInformation')} link={{ href, label: t('orders') }}>
      <InfoRow label={t('orderCount')}>{orderCount}</InfoRow>
    </Section>
  )
}

export function ConsoleUserOwnedItemsSection(props: { userId: string; unusedTicketCount: number }) {
  const { t } = useTranslator('consoleUserDetail')
  const href = generatePath(routes.ConsoleUserOwnedItems, { userId: props.userId })
  return (
    <Section heading={t('ownedItemsInformation')} link={{ href, label: t('toItemsList') }}>
      <InfoRow label={t('unusedTicket')}>{props.unusedTicketCount || null}</InfoRow>
    </Section>
  )
}
