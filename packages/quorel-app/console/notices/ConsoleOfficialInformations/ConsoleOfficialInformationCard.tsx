import Skeleton from '@mui/material/Skeleton'
import Stack from '@mui/material/Stack'
import Typography from '@mui/material/Typography'
import { Icons } from 'quorel-ui'
import { OrganizationNotificationStatus } from '#/api/enumerations/organization'
import type { OfficialInformationConsoleBoxFragment } from '#/api/fragments/organization.generated'
import { chipColors } from '#/components/chips/Label'
import { StatusChip } from '#/components/chips/StatusChip'
import { styleMixins } from '#/components/layout/styleMixins'
import { ConsoleCard } from '#/console/shared/ConsoleCard'
import { DateFormatter } from '#/i18n/formats'
import { useTranslator } from '#/i18n/useTranslator'
import { generatePath, routes } from '#/shell/navigation/routes'

type Props = { officialInformation: OfficialInformationConsoleBoxFragment; onDelete: () => void }

const statuses = {
  published: { text: 'publishedStatus', ...chipColors.primary },
  scheduled: { text: 'scheduledStatus', ...chipColors.secondary },
}

const flat = { p: 0, bgcolor: 'transparent' }
const lines = { flex: 1, minWidth: 0, gap: 1 }

export function ConsoleOfficialInformationCard({ officialInformation, onDelete }: Props) {
  const { t } = useTranslator('consoleOfficialInformations')
  const { id, title, status, publishedAt, createdAt } = officialInformation
  const isScheduled = status === OrganizationNotificationStatus.Scheduled
  const menu = [
    {
      label: t('edit'),
      href: generatePath(routes.ConsoleOfficialInformationEdit, { officialInformationId: id }),
    },
    { label: t('delete'), onClick: onDelete },
  ]
  return (
    <ConsoleCard menu={menu} sx={flat}>
      <Stack sx={lines}>
        <Stack direction="row" sx={{ alignItems: 'center', gap: 2 }}>
          <StatusChip
            namespace="consoleOfficialInformations"
            table={statuses}
            value={isScheduled ? 'scheduled' : 'published'}
          />
          {!isScheduled && (
            <Typography variant="caption" color="textSecondary">
              {t('publishedAt', { date: DateFormatter.formatDate(publishedAt) })}
            </Typography>
          )}
        </Stack>
        <Typography variant="h6" component="h2" sx={styleMixins.lineCamp(2)}>
          {title}
        </Typography>
        {isScheduled ? (
          <Typography
            variant="caption"
            color="primary"
            sx={{ display: 'flex', alignItems: 'center', gap: 1 }}
          >
            <Icons.Calendar fontSize="small" sx={{ color: 'inherit' }} />
            {t('postedAtInfo', { date: DateFormatter.formatDate(publishedAt, 'LLAHH:mm') })}
          </Typography>
        ) : (
          <Typography variant="caption" color="textSecondary">
            {t('createdAt', { date: DateFormatter.formatDate(createdAt) })}
          </Typography>
        )}
      </Stack>
    </ConsoleCard>
  )
}

export const ConsoleOfficialInformationCardSkeleton = () => (
  <Stack sx={lines}>
    <Stack direction="row" sx={{ width: '50%', gap: 2 }}>
      <Skeleton sx={{ flex: 1 }} />
      <Skeleton sx={{ flex: 2 }} />
    </Stack>
    <Skeleton />
    <Skeleton />
  </Stack>
)
