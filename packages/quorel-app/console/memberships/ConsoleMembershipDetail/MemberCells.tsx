import { type MouseEvent, memo, type ReactNode } from 'react'
import type { MembershipPlanInterval } from '#/api/enumerations/memberships'
import type { MemberBoxFragment } from '#/api/fragments/memberships.generated'
import { MonthContinuationChip } from '#/console/shared/memberships/MonthContinuationChip'
import { paymentTextKey } from '#/console/shared/memberships/membershipProducts'
import { RowAvatar } from '#/console/shared/RowAvatar'
import { useTranslator } from '#/i18n/useTranslator'
import { AppLink } from '#/shell/navigation/AppLink'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'

export type Member = MemberBoxFragment
type Row = Member & { href?: string; genderText?: string | null; paymentText: string }

const Person = ({ user, href }: Row) => (
  <AppLink href={href} className="person">
    <RowAvatar src={user?.avatar?.smallUri} />
    {user?.displayName}
  </AppLink>
)

const Duration = ({ continueMonth, formattedCreatedAt }: Row) => (
  <div className="duration">
    <MonthContinuationChip month={continueMonth ?? 0} />
    {formattedCreatedAt}
  </div>
)

export const memberColumns = [
  ['username', 150, Person],
  ['fullName', 120, ({ user }) => user?.fullName],
  ['email', 240, ({ user }) => user?.email],
  ['gender', 90, (row) => row.genderText],
  ['birthday', 104, ({ user }) => user?.formattedBirthday],
  ['phoneNumber', 128, ({ user }) => user?.formattedPhoneNumber],
  ['address', 400, ({ user }) => user?.address?.fullAddress],
  ['durationMembershipDate', 156, Duration],
  ['paymentMethod', 190, (row) => row.paymentText],
  ['orderPerPurchase', 124, (row) => row.purchaseCount],
  ['ownedPerUnused', 112, (row) => row.ticketUnusedCount],
] as const satisfies [header: string, minWidth: number, cell: (row: Row) => ReactNode][]

type Props = { member: Member; interval?: MembershipPlanInterval | null }

// A further page must not draw all former rows anew.
export const MemberCells = memo(({ member, interval }: Props) => {
  const { t } = useTranslator('consoleMembershipDetail')
  const { router } = useRouteNavigation()
  const { user, paymentMethod } = member
  const href = user ? generatePath(routes.ConsoleUserDetail, { userId: user.id }) : undefined
  const row = {
    ...member,
    href,
    genderText: user?.gender && t(`gender_${user.gender}`),
    paymentText: t(paymentTextKey(paymentMethod, interval), ''),
  }
  const open = ({ target }: MouseEvent) => {
    if (href && !(target as Element).closest('a')) router.push(href)
  }
  return memberColumns.map(([header, , cell]) => (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the name is a link to the same page
    <td key={header} className="member" data-heading={t(header)} onClick={open}>
      {cell(row)}
    </td>
  ))
})
