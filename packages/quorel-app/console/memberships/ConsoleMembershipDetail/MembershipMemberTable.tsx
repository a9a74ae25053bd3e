import Skeleton from '@mui/material/Skeleton'
import { styled } from '@mui/material/styles'
import TableContainer from '@mui/material/TableContainer'
import { visuallyHidden } from '@mui/utils'
import { InfiniteTableRows } from '#/components/lists/InfiniteTableRows'
import { paintedAhead } from '#/components/lists/paintedAhead'
import type { Paging } from '#/components/lists/useNextPage'
import type { MembershipProductView } from '#/console/shared/memberships/membershipProducts'
import { useTranslator } from '#/i18n/useTranslator'
import { type Member, MemberCells, memberColumns } from './MemberCells'

const rowsPerBody = 50

// Columns grow with their texts: every cell that cuts its text off would cost time while the page scrolls.
const Sheet = styled('table')(({ theme: { palette, spacing, typography } }) => ({
  borderSpacing: 0,
  '& tbody': paintedAhead,
  // One line for the row, where borders would be eleven.
  '& tr': { backgroundImage: `linear-gradient(to top, ${palette.grey[100]} 1px, transparent 0)` },
  '& th, & td': {
    ...typography.body2,
    boxSizing: 'border-box',
    padding: spacing(2, 3, 2, 0),
    textAlign: 'left',
  },
  '& th': { ...typography.caption, color: palette.text.secondary, whiteSpace: 'pre-line' },
  '& .member': { height: 56, paddingBlock: 0, whiteSpace: 'nowrap', cursor: 'pointer' },
  '& .duration': { display: 'grid', gap: 2, lineHeight: 1.4 },
  '& .person': { display: 'flex', alignItems: 'center', gap: 8, color: 'inherit', textDecoration: 'none' },
  // The empty text and a failure stay in sight when the table is scrolled sideways.
  '& td[colspan] > *': { position: 'sticky', left: 0, boxSizing: 'border-box', maxWidth: '100cqw' },
  // On a phone every member is a list of what is known, each value beside its heading.
  '@media (max-width: 599px)': {
    '&, & tbody, & tr': { display: 'block' },
    '& tr': { paddingBlock: spacing(3) },
    '& thead': visuallyHidden,
    '& .member': {
      display: 'grid',
      gridTemplateColumns: '104px minmax(0, 1fr)',
      gap: spacing(2),
      height: 'auto',
      padding: '2px 0',
      whiteSpace: 'normal',
      overflowWrap: 'anywhere',
    },
    '& .member::before': {
      ...typography.caption,
      content: 'attr(data-heading)',
      color: palette.text.secondary,
      whiteSpace: 'pre-line',
    },
    '& .member:first-of-type': { display: 'block', paddingBottom: spacing(2), fontWeight: 700 },
    '& .duration': { display: 'flex', alignItems: 'center', gap: spacing(2) },
    '& .member:first-of-type::before, & .member:empty': { display: 'none' },
  },
}))

const SkeletonRow = () => (
  <tr>
    <td className="member">
      <div className="person">
        <Skeleton variant="circular" width={28} height={28} sx={{ flexShrink: 0 }} />
        <Skeleton width="80%" />
      </div>
    </td>
    {memberColumns.slice(1).map(([header]) => (
      <td key={header} className="member">
        <Skeleton width={60} />
      </td>
    ))}
  </tr>
)

type Props = Paging & { members: readonly Member[]; product?: MembershipProductView }

export function MembershipMemberTable({ members, product, ...paging }: Props) {
  const { t } = useTranslator('consoleMembershipDetail')
  const intervalOf = ({ subscription }: Member) =>
    product?.plans?.find(({ planId }) => planId === subscription?.planId)?.interval
  return (
    <TableContainer sx={{ containerType: 'inline-size' }}>
      <Sheet>
        <thead>
          <tr>
            {memberColumns.map(([header, minWidth]) => (
              <th key={header} style={{ minWidth }}>
                {t(header)}
              </th>
            ))}
          </tr>
        </thead>
        <InfiniteTableRows
          {...paging}
          nodes={members.map((member) => (
            <MemberCells key={member.id} member={member} interval={intervalOf(member)} />
          ))}
          rowsPerBody={rowsPerBody}
          colSpan={memberColumns.length}
          emptyMessage={t('noMember')}
          loadingComponent={[1, 2, 3].map((row) => <SkeletonRow key={row} />)}
        />
      </Sheet>
    </TableContainer>
  )
}
