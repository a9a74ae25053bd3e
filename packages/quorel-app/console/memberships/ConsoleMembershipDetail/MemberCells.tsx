import { type MouseEvent, memo, type ReactNode } from 'react'
import type { MembershipPlanInterval } from '#/api/enumerations/memberships'
import type { MemberBoxFragment } from '#/api/fragments/memberships.generated'
import { useTranslator } from '#/i18n/useTranslator'
import { AppLink } from '#/shell/navigation/AppLink'
import { generatePath, routes } from '#/shell/navigation/routes'
import { useRouteNavigation } from '#/shell/navigation/useRouteNavigation'
import { MonthContinuationChip } from '../MonthContinuationChip'
import { paymentTextKey } from '../membershipProducts'

export type Member = MemberBoxFragment
type Row = Member & { href?: string; genderText?: string | null; paymentText: string }

const Person = ({ user, href }: Row) => (
  <AppLink href={href} className="person">
    {user?.avatar?.smallUri ? (
      <img className="avatar" src={user.avatar.smallUri} alt="" loading="lazy" />
    ) : (
      <span className="avatar" />
    )}
    <span className="name">{user?.displayName}</span>
  </AppLink>
)

const Duration = ({ continueMonth, formattedCreatedAt }: Row) => (
  <>
    <MonthContinuationChip month={continueMonth ?? 0} />
    <div>{formattedCreatedAt}</div>
  </>
)

export const memberColumns = [
  ['username', Person],
  ['fullName', ({ user }) => user?.fullName],
  ['email', ({ user }) => user?.email],
  ['gender', (row) => row.genderText],
  ['birthday', ({ user }) => user?.formattedBirthday],
  ['phoneNumber', ({ user }) => user?.formattedPhoneNumber],
  ['address', ({ user }) => user?.address?.fullAddress],
  ['durationMembershipDate', Duration],
  ['paymentMethod', (row) => row.paymentText],
  ['orderPerPurchase', (row) => row.purchaseCount],
  ['ownedPerUnused', (row) => row.ticketUnusedCount],
] as const satisfies [header: string, cell: (row: Row) => ReactNode][]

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
  return memberColumns.map(([header, cell]) => (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the name is a link to the same page
    <td key={header} className="member" onClick={open}>
      {cell(row)}
    </td>
  ))
})
