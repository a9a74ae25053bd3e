import Skeleton from '@mui/material/Skeleton'
import { styled } from '@mui/material/styles'
import TableContainer from '@mui/material/TableContainer'
import { InfiniteTableRows } from '#/components/lists/InfiniteTableRows'
import type { Paging } from '#/components/lists/useNextPage'
import { useTranslator } from '#/i18n/useTranslator'
import type { MembershipProductView } from '../membershipProducts'
import { type Member, MemberCells, memberColumns } from './MemberCells'

// One rule for thousands of plain cells.
const Sheet = styled('table')(({ theme: { palette, spacing, typography } }) => ({
  minWidth: '100%',
  borderSpacing: 0,
  '& th, & td': {
    ...typography.body2,
    padding: spacing(2, 3),
    textAlign: 'left',
    whiteSpace: 'nowrap',
    borderBottom: `1px solid ${palette.grey[100]}`,
    '&:first-of-type': { paddingLeft: 0 },
  },
  '& th': { ...typography.caption, color: palette.text.secondary, whiteSpace: 'pre' },
  '& .member': { cursor: 'pointer' },
  '& .person': { display: 'flex', alignItems: 'center', gap: 8, color: 'inherit', textDecoration: 'none' },
  '& .avatar': {
    flex: 'none',
    width: 28,
    height: 28,
    borderRadius: '50%',
    objectFit: 'cover',
    background: palette.grey[100],
  },
  '& .name': { maxWidth: 160, overflow: 'hidden', textOverflow: 'ellipsis' },
  // The empty text and a failure stay in sight when the table is scrolled sideways.
  '& td[colspan]': {
    borderBottom: 0,
    whiteSpace: 'normal',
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
          colSpan={memberColumns.length}
          emptyMessage={t('noMember')}
          loadingComponent={[1, 2, 3].map((row) => <SkeletonRow key={row} />)}
        />
      </Sheet>
    </TableContainer>
  )
}
