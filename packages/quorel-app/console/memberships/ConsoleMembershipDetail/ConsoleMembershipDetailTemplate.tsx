import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { IconButton } from 'quorel-ui'
import { NotFoundPage } from '#/components/errorPages/NotFoundPage'
import type { ViewProps } from '#/components/page'
import { ConsoleHeading } from '#/console/shared/ConsoleList'
import { ConsolePage } from '#/console/shared/ConsolePage'
import { MoreMenu } from '#/console/shared/MoreMenu'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'
import { MembershipProductCard } from '../MembershipProductCard'
import { MembershipMemberTable } from './MembershipMemberTable'
import type { useConsoleMembershipDetail } from './useConsoleMembershipDetail'

export function ConsoleMembershipDetailTemplate({
  state: { planId, product, isMissing, members, paging, patronCount },
  onExportCsv,
}: ViewProps<typeof useConsoleMembershipDetail>) {
  const { t } = useTranslator('consoleMembershipDetail')
  if (isMissing) return <NotFoundPage />
  const edit = (
    <IconButton.Pencil
      size="small"
      color="white"
      aria-label={t('consoleMemberShip:edit')}
      href={generatePath(routes.ConsoleMembershipEdit, { planId })}
    />
  )
  return (
    <ConsolePage
      back={routes.ConsoleMembership}
      title={product?.title}
      subject={product?.title}
      actions={edit}
      margin
    >
      <Stack sx={{ gap: 3, pt: 4, pb: 6 }}>
        <ConsoleHeading>{t('membershipDetails')}</ConsoleHeading>
        {product ? (
          <MembershipProductCard product={product} isDetail />
        ) : (
          <Skeleton variant="rectangular" height={360} />
        )}
        <Stack direction="row" sx={{ alignItems: 'center', gap: 3, minHeight: 40, mt: 3 }}>
          <Typography variant="h5" component="h2">
            {t('registeredMemberNumber')}
          </Typography>
          <Typography variant="body2" color="textSecondary" sx={{ flex: 1, whiteSpace: 'nowrap' }}>
            {patronCount !== undefined && t('people', { people: patronCount })}
          </Typography>
          {product?.productId && (
            <MoreMenu
              entries={[{ label: t('exportCsv'), onClick: onExportCsv, disabled: !members.length }]}
            />
          )}
        </Stack>
        <MembershipMemberTable members={members} product={product} {...paging} />
      </Stack>
    </ConsolePage>
  )
}
