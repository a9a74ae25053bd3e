import Skeleton from '@mui/material/Skeleton'
import { styled } from '@mui/material/styles'
import TableContainer from '@mui/material/TableContainer'
import { InfiniteTableRows } from '#/components/lists/InfiniteTableRows'
import type { Paging } from '#/components/lists/useNextPage'
import type { MembershipProductView } from '#/console/shared/memberships/membershipProducts'
import { useTranslator } from '#/i18n/useTranslator'
import { type Member, MemberCells, memberColumns } from './MemberCells'

const rowHeight = 56
const rowsPerBody = 10

// Whatever scrolls sideways is painted in its whole height at every frame, unless what is out of sight is skipped.
// That needs a layout other than a table's, and groups of rows: watching each row costs a frame's time too.
const Sheet = styled('table')(({ theme: { palette, spacing, typography } }) => ({
  '&, & thead, & tbody': {
    display: 'block',
    width: memberColumns.reduce((sum, [, width]) => sum + width, 0),
  },
  '& tr': {
    display: 'grid',
    gridTemplateColumns: memberColumns.map(([, width]) => `${width}px`).join(' '),
    alignItems: 'center',
    borderBottom: `1px solid ${palette.grey[100]}`,
  },
  '& tbody:not(:last-child)': { height: rowsPerBody * rowHeight, contentVisibility: 'auto' },
  '& tr:has(.member)': { boxSizing: 'border-box', height: rowHeight, alignItems: 'stretch' },
  '& th, & td': { ...typography.body2, padding: spacing(2, 3, 2, 0), textAlign: 'left' },
  '& th': { ...typography.caption, color: palette.text.secondary, whiteSpace: 'pre-line' },
  '& .member, & .name': { minWidth: 0, overflow: 'clip', whiteSpace: 'nowrap', textOverflow: 'ellipsis' },
  '& .member': { paddingBlock: 0, lineHeight: `${rowHeight - 1}px`, cursor: 'pointer' },
  '& .duration': { display: 'grid', alignContent: 'center', gap: 2, height: '100%', lineHeight: 1.4 },
  '& .person': { display: 'flex', alignItems: 'center', gap: 8, color: 'inherit', textDecoration: 'none' },
  '& .avatar': {
    flex: 'none',
    width: 28,
    height: 28,
    borderRadius: '50%',
    objectFit: 'cover',
    background: palette.grey[100],
  },
  // The empty text and a failure stay in sight when the table is scrolled sideways.
  '& td[colspan]': {
    gridColumn: '1 / -1',
    '& > *': { position: 'sticky', left: 0, boxSizing: 'border-box', maxWidth: '100cqw' },
  },
}))

const SkeletonRow = () => (
  <tr>
    <td>
      <div className="person">
        <Skeleton variant="circular" className="avatar" />
        <Skeleton width="80%" />
      </div>
    </td>
    {memberColumns.slice(1).map(([header]) => (
      <td key={header}>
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
            {memberColumns.map(([header]) => (
              <th key={header}>{t(header)}</th>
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
